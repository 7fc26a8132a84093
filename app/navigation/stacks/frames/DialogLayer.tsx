import type { ReactNode } from 'react';
import { Coverable } from './Coverable';

/** One layer of the dialogs' stack. Phones keep their screen reader's focus in the one in front by themselves. */
export const DialogLayer = ({ children }: { children: ReactNode; isDialog: boolean }) => (
  <Coverable>{children}</Coverable>
);
