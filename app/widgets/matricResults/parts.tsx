// What the two cards share.
import { useContext, useMemo } from 'react';
import { type FieldValues, useFormContext } from 'react-hook-form';
import { Text, type TextInputProps, View } from 'react-native';
import { Path } from 'react-native-svg';
import type { AdConfig, AdSlotProps } from '../../analytics';
import { StreamAd } from '../../analytics/ui';
import { configGet } from '../../core/config';
import { deepLink } from '../../navigation/links';
import { ArticleStreamContext } from '../../streams/ui';
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';
import { FormButton, TextInputField } from '../../ui/form/ui';
import { drawing } from '../../ui/logos';
import { TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * The title, heading and text styles spread this first, so whatever they set after it wins.
 */
const words: SheetEntry = { ...FontStyles.bold, textAlign: 'center', color: Colors.textLight };

/**
 * Both the title row and its text may shrink, which lets a long title wrap beside the emblem.
 */
const STYLE = ThemeManager.defineComponent('MatricResults', {
  card: {
    marginHorizontal: 8,
    marginVertical: 4,
    paddingHorizontal: 8,
    paddingTop: 8,
    paddingBottom: 24,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.matricResultsBackground,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    flexShrink: 1,
    columnGap: 8,
    minHeight: 44,
  },
  titleText: { ...words, flexShrink: 1, fontSize: FontSizes.h4 },
  heading: { ...words, fontSize: FontSizes.h3, lineHeight: 30, paddingHorizontal: 24 },
  text: { ...words, fontSize: FontSizes.medium, lineHeight: 19, marginTop: 8 },
  form: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8, marginTop: 12 },
  field: { flex: 1, width: 'auto' },
  input: {
    fontSize: FontSizes.regular,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderColor: Colors.matricResultsBackground,
  },
  // Red can't be read on this ground.
  error: { ...FontStyles.bold, color: Colors.textDark },
  buttonPlace: { width: 104 },
  button: { backgroundColor: Colors.matricResultsButton },
  disabledButton: { backgroundColor: Colors.matricResultsButtonDisabled },
  buttonText: { color: Colors.textDark },
  banner: { width: '100%', maxWidth: 278, alignSelf: 'center' },
});

/**
 * For the cards themselves; the parts below read the same sheet directly.
 */
export const useMatricStyle = () => useStyle(STYLE);

/** The results hub, or a page below it. */
export const openHub = (below = '') => {
  // Read at each call and not once at load, so a configuration that has changed since is used by
  // the next press.
  const { hubUrl, hubPageTitle, hubAdUnit } = configGet().matricResults;
  // The path is appended as it stands, so any slash between the two must come from one of them. It
  // must not be encoded beforehand: encodeURI escapes the percent sign as well, and %20 would
  // become %2520.
  return deepLink(encodeURI(`${hubUrl}${below}`), undefined, undefined, hubPageTitle, hubAdUnit);
};

/** A graduate's cap. */
const Emblem = drawing({ width: 32, height: 28 }, '#ffffff', (ink) => (
  <>
    <Path
      d="M16 1.5 30.5 9 16 16.5 1.5 9zM16 9l8 4.2V27"
      fill="none"
      stroke={ink}
      strokeLinejoin="round"
      strokeWidth={2}
    />
    <Path d="M5 12.5l11 5.7 6-3.1v7.3c-6 2.4-13 .8-17-3.4z" fill={ink} />
  </>
));

/**
 * Emblem and text are one link. It calls openHub without a path and so leads to the hub itself.
 */
export const HubTitle = ({ title, emblemWidth }: { title: string; emblemWidth: number }) => {
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable accessibilityRole="link" onPress={() => void openHub()} style={styles.title}>
      <Emblem width={emblemWidth} />
      <Text style={styles.titleText}>{title}</Text>
    </TrackedTouchable>
  );
};

/**
 * The look is fixed here, so style is left out; other text input properties pass through to the
 * field. A caller's onSubmitEditing has no effect, because the one set below comes after the
 * spread.
 */
interface FieldAndButtonProps<Values> extends Omit<TextInputProps, 'style'> {
  name: string;
  overrideErrorMessage?: string;
  onFirstInteractedAnalytics?: string;
  button: { text: string; analyticsName: string };
  /**
   * Reached in two ways: from the keyboard's key through handleSubmit below, and from the button,
   * which is given this function itself.
   */
  onSubmit: (values: Values) => void;
}

/** The one field of the form around it. The keyboard's own key sends it too. */
export const FieldAndButton = <Values extends FieldValues>({
  button,
  onSubmit,
  ...field
}: FieldAndButtonProps<Values>) => {
  const styles = useStyle(STYLE);
  // Needs a form provider above it, since without one there is no context to take handleSubmit
  // from. handleSubmit only builds a handler, hence the second call in the field below; that
  // handler validates first and passes the values on only when they are valid.
  const { handleSubmit } = useFormContext<Values>();
  return (
    <View style={styles.form}>
      <TextInputField
        {...field}
        containerStyle={styles.field}
        errorStyle={styles.error}
        inputStyle={styles.input}
        onSubmitEditing={() => void handleSubmit((values) => onSubmit(values))()}
      />
      <FormButton
        {...button}
        buttonStyle={styles.button}
        containerStyle={styles.buttonPlace}
        disabledStyle={styles.disabledButton}
        disabledUntilDirty
        fontSize={17}
        onSubmit={onSubmit}
        textStyle={styles.buttonText}
      />
    </View>
  );
};

interface BannerProps {
  /**
   * Without it the banner draws nothing.
   */
  page?: AdConfig['matricResults'] & AdSlotProps;
  /** These replace the slot's properties of the same names. */
  overrides?: AdSlotProps;
}

export const Banner = ({ page, overrides }: BannerProps) => {
  const styles = useStyle(STYLE);
  // The banner may stand outside an article stream, where there is no context to read a type from.
  const type = useContext(ArticleStreamContext)?.type ?? '';
  // Kept between redraws while the type stays the same, so the ad isn't handed a new but equal
  // list of keywords each time.
  const ownKeywords = useMemo<AdSlotProps['keywords']>(() => [['pagetype', type]], [type]);
  // This return has to stay below the hooks: React needs the same hooks to run at each drawing,
  // with or without a page.
  if (!page) return null;
  // Keywords of the page itself take precedence; the pair with the page type only fills in when
  // they are undefined.
  const { name, sizes, adZone, contentUrl, url = '', keywords = ownKeywords } = page;
  // The overrides replace whole properties at the top level only. With a page named a and an
  // override named b, the slot is called b while the stream inside it still says a.
  const slot = { name, sizes, keywords, contentUrl, stream: { name, adZone, contentUrl, url }, ...overrides };
  return (
    <View style={styles.banner}>
      <StreamAd autoLoad fullWidth={false} requiresVisibility {...slot} />
    </View>
  );
};
