import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';

type Props = ComponentProps<typeof MaterialCommunityIcons>;

export type GeneralIconName = Props['name'];

/**
 * One pictogram of the general icon font, for what the app's own font lacks. The font has 1.3 MB and is fetched when the
 * first one is drawn; the table of its names is why this is a door of its own.
 */
export const GeneralIcon = (props: Props) => (
  <MaterialCommunityIcons aria-hidden={!props.accessibilityLabel} {...props} />
);
