import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsDefinitions } from '../../../analytics';
import { createIdFromPrefix, dialogColumn, type OrvoIcons } from '../../../ui';
import { Heading, OrvoIcon, OrvoModal, type OrvoModalProps, RISING_MS } from '../../../ui/ui';
import { CallCenterButton } from './CallCenterButton';
import type { ScreenStyles } from './style';

export const prefixed = (id?: string) => id && createIdFromPrefix(id);

/** One step's links stand where the last one's did: the second half of a double press must not reach them. */
const Settling = ({ children }: { children: ReactNode }) => {
  const [isRising, setIsRising] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsRising(false), RISING_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={{ pointerEvents: isRising ? 'none' : 'auto' }}>{children}</View>;
};

interface FrameProps
  extends Pick<OrvoModalProps, 'analyticsCloseEvent' | 'children' | 'disableDismissOnBackdropPress'> {
  styles: ScreenStyles;
  icon: keyof typeof OrvoIcons;
  heading: string;
  headingId?: string;
  message?: string;
  messageId?: string;
  /** Signing in or up: a large heading. */
  isEntrance?: boolean;
  /** On iOS the card rises over the keyboard; otherwise the scroll view makes room. */
  liftsCard?: boolean;
  hidesCallCenter?: boolean;
}

/**
 * Every account screen: a pictogram, a heading, its form and the call centre. Keep what the reader types in a
 * component among the children: they begin anew when the screen is opened again while it still closes.
 */
export const Frame = (props: FrameProps) => {
  const { styles, isEntrance, liftsCard = false } = props;
  return (
    <OrvoModal
      analyticsCloseEvent={props.analyticsCloseEvent ?? AnalyticsDefinitions.Event.NAV_BACK}
      disableDismissOnBackdropPress={props.disableDismissOnBackdropPress}
      enableKeyboardAvoidingView={liftsCard}
    >
      <ScrollView automaticallyAdjustKeyboardInsets={!liftsCard} keyboardShouldPersistTaps="handled">
        <Settling>
          <View role="form" style={[styles.container, dialogColumn]}>
            <OrvoIcon name={props.icon} size={isEntrance ? 60 : 64} style={styles.icon} />
            <Heading style={styles.heading} testID={prefixed(props.headingId)} type={isEntrance ? 'one' : undefined}>
              {props.heading}
            </Heading>
            {props.message ? (
              <Text style={styles.message} testID={prefixed(props.messageId)}>
                {props.message}
              </Text>
            ) : null}
            {props.children}
          </View>
          {props.hidesCallCenter ? null : <CallCenterButton />}
        </Settling>
      </ScrollView>
    </OrvoModal>
  );
};

/** Why the last try failed. A failure without a text has no line. */
export const ErrorLine = ({ id, styles, text }: { id?: string; styles: ScreenStyles; text?: string }) =>
  text ? (
    <Text accessibilityLiveRegion="polite" role="alert" style={styles.errorMessage} testID={prefixed(id)}>
      {text}
    </Text>
  ) : null;
