/** On a tablet, rows and cards stand in the middle, 608 wide. */
export const rowColumn = { width: '100%', maxWidth: 608, alignSelf: 'center' } as const;

/** A dialog's form is 420 wide there, between its paddings of 16. */
export const dialogColumn = { width: '100%', maxWidth: 452, alignSelf: 'center' } as const;
