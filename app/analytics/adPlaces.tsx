import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { AdManager } from './adManager';

/** Slots below a context that is disabled draw nothing: the pages beside the one that is looked at. */
export const AdContext = createContext({ disabled: false });

const NamespaceContext = createContext('default');

/** Slots below it remember their heights under its name. */
export const AdCache = ({ namespace, children }: { namespace: string; children?: ReactNode }) => (
  <NamespaceContext value={namespace}>{children}</NamespaceContext>
);

interface AdContainerProps {
  item: { sizes?: string[]; [field: string]: unknown };
  streamIndex: number;
}

/** The place of a banner between a stream's articles, as high as the first size it takes. */
export const AdContainer = ({ item }: AdContainerProps) => {
  const { disabled } = useContext(AdContext);
  if (!AdManager.enabled || disabled) return null;
  const height = Number(item.sizes?.[0]?.split('x')[1] ?? 0);
  return <View style={{ height, marginVertical: 8 }} />;
};
