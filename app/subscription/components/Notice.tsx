/*
 * Lays out a dialog's body from top to bottom: icon, title, text, whatever the caller nests, and a
 * button. An absent icon or title takes no room, whereas the text element is rendered even without
 * `text`.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { GlyphName } from '../../ui';
import { Button, type ButtonProps, Icon } from '../../ui/ui';
import { useCallStyle } from './dialogStyle';

interface NoticeProps {
  icon?: { name: GlyphName; size: number };
  title?: string;
  text?: string;
  /**
   * The title's id has an effect only when there is a title to carry it.
   */
  testIDs?: { title: string; text: string };
  /** Of the one button. */
  action: ButtonProps;
  /** Between the words and the button. */
  children?: ReactNode;
}

/** The body of a dialog that says one thing. */
export const Notice = ({ icon, title, text, testIDs, action, children }: NoticeProps) => {
  // The button gets `action` after these styles, so a `style` or `containerStyle` in it replaces
  // the shared one instead of being merged with it.
  const styles = useCallStyle();
  return (
    <View style={styles.container}>
      {icon ? <Icon {...icon} style={styles.icon} /> : null}
      {title ? (
        <Text accessibilityRole="header" style={styles.header} testID={testIDs?.title}>
          {title}
        </Text>
      ) : null}
      <Text style={styles.body} testID={testIDs?.text}>
        {text}
      </Text>
      {children}
      <Button containerStyle={styles.buttonContainer} style={styles.button} {...action} />
    </View>
  );
};
