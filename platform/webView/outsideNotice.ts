import { type ComponentType, createContext } from 'react';

export interface OutsideNoticeProps {
  url: string;
  host: string;
}

/** What the browser draws for a page that its frame can't show. The start gives it the app's words and looks. */
export const OutsideNoticeContext = createContext<ComponentType<OutsideNoticeProps>>(() => null);
