/*
 * Asks for a page number in a modal and hands it to the caller if the edition has such a page. The
 * number lives in a ref, so typing draws nothing again. The caller owns the open state: neither OK
 * nor Cancel closes the dialog by itself, they just call back.
 */
import { useRef } from 'react';
import { Modal, Text, TextInput, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useCloseOnLeave, useStyle } from '../../ui';
import { Button, ButtonStyle } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ePublicationPageDialog', {
  // In the upper half, clear of the keypad.
  backdrop: { flex: 1, alignItems: 'center', paddingTop: 140, paddingHorizontal: 16, backgroundColor: '#00000080' },
  card: {
    width: '100%',
    maxWidth: 360,
    padding: 24,
    paddingBottom: 12,
    borderRadius: 16,
    backgroundColor: Colors.backgroundLight,
  },
  title: { ...FontStyles.bold, fontSize: FontSizes.regular, color: Colors.textDark },
  description: { ...FontStyles.regular, fontSize: FontSizes.h5, marginTop: 8, color: Colors.textDark },
  field: {
    ...FontStyles.regular,
    fontSize: FontSizes.input,
    minHeight: 44,
    marginVertical: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: Colors.textDark,
    color: Colors.textDark,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: { minWidth: 72 },
});

interface PageDialogProps {
  isOpen: boolean;
  pageCount: number;
  onCancel: () => void;
  /** Only with a page that the edition has. */
  onChoose: (page: number) => void;
}

export const PageDialog = ({ isOpen, pageCount, onCancel, onChoose }: PageDialogProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('reader');
  const field = useRef<TextInput>(null);
  /** The last number typed. It stays when the field is emptied, and when the dialog closes. */
  const typed = useRef(0);
  // Shared by the OK button and the keyboard's submit. With 48 pages, 1 to 48 pass; 0, 49, 2.5 and
  // NaN do nothing, and the dialog stays open. While the count is 0 no number passes.
  const choose = () => {
    if (Number.isInteger(typed.current) && typed.current > 0 && typed.current <= pageCount) onChoose(typed.current);
  };
  // Stands before the early return because hooks must run in the same order whether the dialog is
  // open or not.
  useCloseOnLeave(onCancel);
  // The component itself stays mounted while closed, so its refs live on, but the field is made
  // anew at each opening and starts empty.
  if (!isOpen) return null;

  const title = t('Provide the page number to scroll to');
  return (
    // Android opens the keypad only for a field whose dialog is there already.
    <Modal
      aria-label={title}
      onRequestClose={onCancel}
      onShow={() => field.current?.focus()}
      statusBarTranslucent
      transparent
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.description}>
            {t('Valid page numbers 1-{{ editionPageCount }}', { editionPageCount: pageCount })}
          </Text>
          <TextInput
            accessibilityLabel={title}
            inputMode="numeric"
            onChangeText={(text) => {
              // Number('') is 0, so without the check an emptied field would replace the last
              // number. Text that is no number, such as "1a", gives NaN, which `choose` refuses.
              if (text) typed.current = Number(text);
            }}
            onSubmitEditing={choose}
            ref={field}
            style={styles.field}
          />
          <View style={styles.buttons}>
            <Button onPress={onCancel} style={styles._button} type={ButtonStyle.Flat}>
              {t('Cancel')}
            </Button>
            <Button onPress={choose} style={styles._button}>
              {t('OK')}
            </Button>
          </View>
        </View>
      </View>
    </Modal>
  );
};
