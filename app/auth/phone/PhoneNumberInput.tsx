/*
 * Takes a phone number in the mask of a chosen country and reports each change to its parent.
 * Every text goes through `readNumber`, whose result is both the state shown in the field and the
 * value passed up, so the two can't differ. The country is part of that result, and choosing
 * another one runs through the same step with an empty text. `useCountries` supplies the flags,
 * masks and list; until it has loaded, the field works with South Africa alone.
 */
import { useState } from 'react';
import { type StyleProp, Text, TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../i18n';
import { focusRing, Icons, MOST_GROWTH, Themed, ThemeManager, useStyle, useTheme, withoutRing } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { CountryList } from './CountryList';
import { Flag } from './Flag';
import { type Country, type PhoneNumberChange, readNumber, SOUTH_AFRICA } from './numbers';
import { useCountries } from './useCountries';

const { Colors, FontSizes, FontStyles } = Themed;

const font = { ...FontStyles.regular, fontSize: FontSizes.medium, color: Colors.textDark, letterSpacing: 0 };

const STYLE = ThemeManager.defineComponent('PhoneNumberInput', {
  intlPhoneInputContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginHorizontal: 4,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: Colors.primaryDark,
    backgroundColor: Colors.primaryLight,
  },
  country: { flexDirection: 'row', alignItems: 'center', columnGap: 6, height: 44, paddingLeft: 16, paddingRight: 8 },
  dialCode: font,
  intlPhoneInput: { ...font, flex: 1, minWidth: 0, alignSelf: 'stretch', paddingLeft: 4, paddingRight: 16 },
});

interface PhoneNumberInputProps {
  /** On every edit, and when another country empties the field. */
  onChangeText: (change: PhoneNumberChange) => void;
  onSubmitEditing?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A flag and dial code, which lead to the list of countries, and the number in that country's mask. */
export const PhoneNumberInput = (props: PhoneNumberInputProps) => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const world = useCountries();
  // Made once, on the first render. The parent isn't told of this empty start, so it must assume
  // an invalid number until the first `onChangeText`.
  const [{ phoneNumber, selectedCountry }, setNumber] = useState(() => readNumber('', SOUTH_AFRICA));
  const [isChoosing, setIsChoosing] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const { code, name, dialCode, mask } = selectedCountry;

  // The field holds the masked text, and each edit is read anew from it: typing "0821" shows "082
  // 1", and deleting the last digit leaves "082", as `readNumber` drops the trailing space. A new
  // country has to be passed in, because `selectedCountry` keeps its old value until the next
  // render.
  const change = (text: string, country = selectedCountry) => {
    const number = readNumber(text, country);
    setNumber(number);
    props.onChangeText(number);
  };
  const choose = (country: Country) => {
    setIsChoosing(false);
    // Choosing the same country again keeps the number already typed.
    if (country.code === code || !world.countries) return;
    const isHome = country.code === SOUTH_AFRICA.code;
    // South Africa keeps its own mask, which has a place for the leading zero; `maskOf` works from
    // the international form, which leaves that zero out. For other countries the number is
    // emptied, as its digits were cut to the old mask.
    change('', isHome ? SOUTH_AFRICA : { ...country, mask: world.countries.maskOf(country.code) });
  };

  // The placeholder is the mask itself, with "___ ___ ____" for South Africa. The list is mounted
  // only while the reader is choosing.
  return (
    <View style={[styles.intlPhoneInputContainer, isFocused && focusRing, props.containerStyle]}>
      <Touchable
        accessibilityLabel={t('Country: {{ country }}', { country: `${name} ${dialCode}` })}
        accessibilityRole="button"
        onPress={() => setIsChoosing(true)}
        style={styles.country}
      >
        <Flag xml={world.countries?.flagOf(code)} />
        <Text maxFontSizeMultiplier={MOST_GROWTH} style={styles.dialCode}>
          {dialCode}
        </Text>
        <Icon color={colors.textDark} name={Icons.chevron_down} size={12} />
      </Touchable>
      <TextInput
        accessibilityLabel={t('Mobile number')}
        autoComplete="tel-national"
        keyboardType="number-pad"
        maxFontSizeMultiplier={MOST_GROWTH}
        onBlur={() => setIsFocused(false)}
        onChangeText={(text) => change(text)}
        onFocus={() => setIsFocused(true)}
        onSubmitEditing={props.onSubmitEditing}
        placeholder={mask.replace(/9/g, '_')}
        placeholderTextColor={colors.separator}
        style={[styles.intlPhoneInput, withoutRing, props.inputStyle]}
        testID={props.testID}
        value={phoneNumber}
      />
      {isChoosing ? <CountryList {...world} onChoose={choose} onClose={() => setIsChoosing(false)} /> : null}
    </View>
  );
};
