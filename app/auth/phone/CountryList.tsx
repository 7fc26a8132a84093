/*
 * Covers the screen with a searchable list of countries and hands the chosen one to its caller.
 * The countries and their loading state come in as props from `useCountries`, while the search
 * text lives here. Typing filters the list, and an empty result shows a loader, a failure with a
 * retry, or a message that nothing matched. Choosing doesn't close the list by itself: the caller
 * does that in `onChoose`.
 */
import { memo, useMemo, useState } from 'react';
import { FlatList, Modal, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../../i18n';
import {
  Icons,
  rowColumn,
  Themed,
  ThemeManager,
  useCloseOnLeave,
  useKeyboardHeight,
  useStyle,
  useTheme,
} from '../../ui';
import { Button, Icon, Loader, TextField, Touchable } from '../../ui/ui';
import { Flag } from './Flag';
import type { Country } from './numbers';
import type { useCountries } from './useCountries';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('CountryList', {
  page: { flex: 1, backgroundColor: Colors.backgroundLight },
  column: { flex: 1, ...rowColumn },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4, paddingVertical: 12 },
  search: { flex: 1 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: {
    minHeight: 57,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Colors.inFocusBackground,
  },
  name: { ...FontStyles.regular, flex: 1, fontSize: FontSizes.regular, color: Colors.textDark },
  dialCode: { ...FontStyles.bold, fontSize: FontSizes.menu, color: Colors.textDark, fontVariant: ['tabular-nums'] },
  notice: { alignItems: 'center', rowGap: 16, marginTop: 48, marginHorizontal: 16 },
  noticeText: { ...FontStyles.regular, fontSize: FontSizes.menu, color: Colors.separator, textAlign: 'center' },
  retry: { width: 200 },
});

type Choose = (country: Country) => void;

/**
 * Typing in the search renders the list again with the same `onChoose`, and filtering hands back
 * the same country objects, so `memo` spares the rows that stay. Copying the countries on the way
 * would undo that.
 */
const Row = memo(({ country, onChoose }: { country: Country; onChoose: Choose }) => {
  const styles = useStyle(STYLE);
  return (
    <Touchable accessibilityRole="button" onPress={() => onChoose(country)} style={styles.row}>
      <Flag xml={country.flag} />
      <Text style={styles.name}>{country.name}</Text>
      <Text style={styles.dialCode}>{country.dialCode}</Text>
    </Touchable>
  );
});

/**
 * Takes the whole result of `useCountries`, so the field can spread it in and both work from the
 * same load.
 */
interface CountryListProps extends ReturnType<typeof useCountries> {
  onChoose: Choose;
  onClose: () => void;
}

/** Not a route: the dialog beneath stays the current one, whose effects may have to close it. */
export const CountryList = ({ countries, hasFailed, load, onChoose, onClose }: CountryListProps) => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const [text, setText] = useState('');
  useCloseOnLeave(onClose);
  // Empty until the countries are there, which brings up the notice below. An empty search finds
  // every country, and "264" is tried as "+264" too and so finds Namibia.
  const found = useMemo(() => countries?.findCountries(text) ?? [], [countries, text]);

  // The order matters: once there are countries, an empty list can only mean that the search found
  // nothing. Without them, `hasFailed` decides between retry and loader, and as `load` clears it
  // first, pressing the button brings the loader back.
  const notice = countries ? (
    <Text style={styles.noticeText}>{t('No country matches your search.')}</Text>
  ) : hasFailed ? (
    <>
      <Text style={styles.noticeText}>{t('Oops, something went wrong. Please try again.')}</Text>
      <Button containerStyle={styles.retry} onPress={load}>
        {t('Try again')}
      </Button>
    </>
  ) : (
    <Loader />
  );

  // Constantly `visible`, since the caller mounts it to open and unmounts it to close; each
  // opening therefore starts with an empty search. It reaches under the system bars, so the insets
  // are added by hand, and the keyboard's height lets the last rows scroll clear of it. With
  // `handled`, a tap on a row chooses at once instead of just putting the keyboard away.
  return (
    <Modal aria-label={t('Countries')} navigationBarTranslucent onRequestClose={onClose} statusBarTranslucent visible>
      <View style={[styles.page, { paddingTop: insets.top }]}>
        <View style={styles.column}>
          <View style={styles.head}>
            <View style={styles.search}>
              <TextField
                autoCorrect={false}
                onChangeText={setText}
                placeholder={t('Search for a country or dial code')}
                returnKeyType="search"
                value={text}
              />
            </View>
            <Touchable
              accessibilityLabel={t('components~Close')}
              accessibilityRole="button"
              onPress={onClose}
              style={styles.close}
            >
              <Icon color={colors.textDark} name={Icons.icon_close} size={24} />
            </Touchable>
          </View>
          <FlatList
            contentContainerStyle={{ paddingBottom: insets.bottom + keyboardHeight }}
            data={found}
            initialNumToRender={14}
            keyboardShouldPersistTaps="handled"
            keyExtractor={({ code }) => code}
            ListEmptyComponent={<View style={styles.notice}>{notice}</View>}
            renderItem={({ item }) => <Row country={item} onChoose={onChoose} />}
            windowSize={3}
          />
        </View>
      </View>
    </Modal>
  );
};
