import { createSlot } from './slot';

interface LaterPiece {
  status: 'there' | 'coming' | 'failed';
  /** Fetches it now, or once more after a failure. */
  ask: () => void;
}

/** The script with every view but home's. Only the browser is ever without it (docs/house.md, "What loads when"). */
export const laterPiece = createSlot<LaterPiece>({ status: 'there', ask: () => {} });
