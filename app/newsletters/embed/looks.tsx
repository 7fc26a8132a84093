/*
 * Draws the two looks of the newsletter card, a default one and one for the voter pledge. Both
 * take the same props, so the embed can swap them freely, and both end in the shared
 * `SignUpButton`. The card holds no state: the press comes from the parent, and whether a sign-up
 * is running is read from the store.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useSelector } from '../../core';
import { ForSubscribers } from '../../streams/cards/ui';
import { type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { headerLogos } from '../../ui/logos';
import { Button, type ButtonProps, Logo } from '../../ui/ui';
import { isSigningUp } from '../selectors';
import { blurb, frequency, name } from '../style';
import type { NewsletterWidgetInfo } from './hooks';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The frame that both looks share. Padding is left out, because the pledge card pads its two bars
 * separately.
 */
const card: SheetEntry = {
  marginBottom: 24,
  borderRadius: 4,
  backgroundColor: Colors.primaryLight,
  boxShadow: '0 1px 4px #21212133',
};
const description: SheetEntry = { ...blurb, fontSize: FontSizes.h5, lineHeight: 21 };

const STYLE = ThemeManager.defineComponent('NewsletterDefaultComponent', {
  card: { ...card, padding: 16 },
  header: { ...FontStyles.bold, fontSize: FontSizes.xlarge, lineHeight: 28, color: Colors.textDark },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: 12, marginBottom: 4 },
  frequency: { ...frequency, color: Colors.separator },
  title: { ...name, fontSize: FontSizes.h4 },
  description: { ...description, marginTop: 4 },
});

/**
 * `overflow: 'hidden'` cuts the coloured lower bar to the card's rounded corners; without it the
 * bar's square corners would show at the bottom.
 */
const PLEDGE_STYLE = ThemeManager.defineComponent('VoterPledge', {
  card: { ...card, overflow: 'hidden' },
  topBar: { padding: 16 },
  lowerBar: { padding: 16, backgroundColor: Colors.accentSecondary },
  description: { ...description, color: Colors.textLight },
  label: { ...FontStyles.bold, color: Colors.textDark },
});

/**
 * `newsletterId` is the text id given to the embed and is used for analytics, while `info.listId`
 * is the number that the store goes by.
 */
interface LookProps {
  info: NewsletterWidgetInfo;
  newsletterId: string;
  onPress: () => void;
}

const buttonPlace = { marginHorizontal: 0, marginTop: 16 };

/**
 * Takes `info` and `newsletterId` out and passes the rest on, including `onPress` and the colours
 * of the look. As the rest is spread last, a look can override any default set here. The busy
 * state is selected by list, so two cards for list 1 turn busy together while a card for list 2
 * stays free.
 */
const SignUpButton = ({ info, newsletterId, ...button }: LookProps & ButtonProps) => (
  <Button
    analyticsName={AnalyticsEvents.NEWSLETTER_SUBSCRIBE}
    analyticsParams={{ [AnalyticsParams.NEWSLETTER_ID]: newsletterId }}
    containerStyle={buttonPlace}
    loading={useSelector((state) => isSigningUp(info.listId, state))}
    {...button}
  >
    {info.buttonTitle}
  </Button>
);

/**
 * The mark for subscribers appears only when the newsletter asks for a subscription, and it shows
 * for readers who have one too.
 */
export const NewsletterDefaultComponent = (props: LookProps) => {
  const styles = useStyle(STYLE);
  const { info } = props;
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.header}>
        {info.header}
      </Text>
      <View style={styles.line}>
        {info.forSubscriber && <ForSubscribers />}
        <Text style={styles.frequency}>{info.frequency.toUpperCase()}</Text>
      </View>
      <Text style={styles.title}>{info.title}</Text>
      <Text style={styles.description}>{info.description}</Text>
      <SignUpButton {...props} backgroundColor={useTheme().colors.accent} />
    </View>
  );
};

const ZentoraVoterPledgeLogo = () => <Logo InternalLogo={headerLogos.zentoraElections} />;

/**
 * Shows only the logo, the description and the button: title, header, frequency and the mark for
 * subscribers are left out. The button sets its label and spinner to the dark text colour, to
 * stand out on its light background.
 */
export const VoterPledge = (props: LookProps) => {
  const styles = useStyle(PLEDGE_STYLE);
  const { colors } = useTheme();
  return (
    <View style={styles.card}>
      <View style={styles.topBar}>
        <ZentoraVoterPledgeLogo />
      </View>
      <View style={styles.lowerBar}>
        <Text style={styles.description}>{props.info.description}</Text>
        <SignUpButton
          {...props}
          activityIndicatorColor={colors.textDark}
          backgroundColor={colors.primaryLight}
          textStyle={styles.label}
        />
      </View>
    </View>
  );
};
