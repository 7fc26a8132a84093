/*
 * Draws the invitation to subscribe: a mark, a heading, a body, the subscribe button and, for
 * signed-out readers, a link to sign in. The general component takes its heading and mark
 * ready-made, and the feature variant builds them from a title and an icon name before handing
 * everything else on. Pressing the button closes the sign-in dialog and starts the subscription
 * flow with the wanted feature.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { hideAuth, useUserId } from '../../auth';
import { SignInLink } from '../../auth/ui';
import { useDispatch } from '../../core';
import type { Action } from '../../core/types';
import { useTranslation } from '../../i18n';
import { authTestIds, createIdFromPrefix, type GlyphName } from '../../ui';
import { Button, Icon } from '../../ui/ui';
import { useCallStyle } from '../components/dialogStyle';
import { subscriptionProducts } from '../flow/actions';

interface SubscribeCallToActionProps {
  /** What the reader was after: one of `PostAuthTarget`. */
  feature?: Action;
  headerIcon: ReactNode;
  headerText: string;
  /**
   * Only null or undefined brings up the default body; an empty string counts as a body and shows
   * nothing.
   */
  bodyText?: ReactNode;
  analyticsName: string;
  analyticsParams?: AnalyticsParameters;
  /**
   * Passed to the sign-in link as its own press handler, for hosts that bring the reader to
   * signing in themselves.
   */
  goToSignIn?: () => void;
}

/**
 * The gaps are written as non-breaking spaces inside the strings, because JSX drops the line break
 * between the bold part and "today!", and the words would otherwise run together.
 */
const DefaultBody = () => {
  const { t } = useTranslation('auth');
  const styles = useCallStyle();
  return (
    <View>
      <Text style={styles.body} testID={createIdFromPrefix(authTestIds.DEFAULT_INFO_BODY_START)}>
        {`${t('Subscribe and get access to')}\u00a0`}
      </Text>
      <Text style={styles.body} testID={createIdFromPrefix(authTestIds.DEFAULT_INFO_BODY_END)}>
        <Text style={styles.bold}>{`${t('our exclusive journalism and features')}\u00a0`}</Text>
        {t('today!')}
      </Text>
    </View>
  );
};

/** Serves inside the sign-in dialog, which it closes, and on a page of its own. */
export const SubscribeCallToAction = (props: SubscribeCallToActionProps) => {
  const { t } = useTranslation('auth');
  const styles = useCallStyle();
  const dispatch = useDispatch();
  // A reader without a user id is signed out; only then is the sign-in row shown.
  const isSignedIn = useUserId() !== undefined;
  // The dialog is dismissed before the flow starts, so the two don't compete for the screen. The
  // feature goes along, so that the flow still knows what the reader wanted.
  const subscribe = () => {
    dispatch(hideAuth());
    dispatch(subscriptionProducts(props.feature));
  };
  return (
    <View style={styles.container}>
      <View style={styles.mark}>{props.headerIcon}</View>
      <Text accessibilityRole="header" style={styles.header} testID={createIdFromPrefix(authTestIds.INFO_HEADER)}>
        {props.headerText}
      </Text>
      {props.bodyText ?? <DefaultBody />}
      <Button
        analyticsName={props.analyticsName}
        analyticsParams={props.analyticsParams}
        containerStyle={styles.buttonContainer}
        onPress={subscribe}
        style={styles.button}
        testID={createIdFromPrefix(authTestIds.SUBSCRIBE_BUTTON)}
      >
        {t('Subscribe')}
      </Button>
      {isSignedIn ? null : (
        <View style={styles.signInRow}>
          <Text style={styles.signInText}>{t('Already a subscriber?')}</Text>
          <SignInLink analyticsParams={props.analyticsParams} customOnPress={props.goToSignIn} />
        </View>
      )}
    </View>
  );
};

/**
 * The heading and mark are left out because they are derived from `title` and `icon`; the other
 * properties pass through unchanged.
 */
interface SubscribeFeatureProps extends Omit<SubscribeCallToActionProps, 'headerIcon' | 'headerText'> {
  title: string;
  icon: GlyphName;
}

/** Invites to subscribe for one feature. */
export const SubscribeFeature = ({ title, icon, ...rest }: SubscribeFeatureProps) => (
  <SubscribeCallToAction
    {...rest}
    headerIcon={<Icon name={icon} size={72} style={useCallStyle().icon} />}
    headerText={title}
  />
);
