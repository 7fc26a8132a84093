export interface FontFaceFile {
  family: string;
  weight: 'normal' | 'bold';
  style: 'normal' | 'italic';
  /** What `require` gives for the file. */
  file: number;
}

export interface FontsPort {
  /** Settles when text can be drawn in these faces. */
  load: (faces: FontFaceFile[]) => Promise<void>;
}
