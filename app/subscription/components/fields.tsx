// The fields of the payment forms. A picker's choice lives in the picker slice, for as long as the app runs.
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { PickerActions, type PickerName, PickerSelectors } from '../../ui/picker';
import { Icon, TextField, type TextFieldProps, Touchable } from '../../ui/ui';
import { getIsEditingSubs } from '../products/bankInformation';
import { type DropdownItem, Pickers } from './dropdownItems';
import { mediumText, smallText } from './style';

const { Colors, FontStyles } = Themed;

/** Labels, hints and errors begin where the typed text does. */
const INSET = 17;

const STYLE = ThemeManager.defineComponent('pickerbox_component', {
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: 16,
    paddingRight: 10,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: Colors.primaryDark,
    backgroundColor: Colors.primaryLight,
  },
  boxWithError: { borderColor: Colors.error },
  text: { ...mediumText, flex: 1 },
  placeholder: { color: Colors.separator },
  // The kit's field keeps 4 free at its sides.
  field: { marginHorizontal: -4 },
  error: { ...smallText, ...FontStyles.bold, marginTop: 8, marginHorizontal: INSET, color: Colors.error },
  label: { ...mediumText, ...FontStyles.bold, marginBottom: 6, marginHorizontal: INSET },
  hint: { ...smallText, marginTop: 6, marginHorizontal: INSET, color: Colors.separator },
});

export const FormErrorMessage = ({ message }: { message?: string | null }) => {
  const styles = useStyle(STYLE);
  return message ? (
    <Text accessibilityLiveRegion="polite" accessibilityRole="alert" style={styles.error}>
      {message}
    </Text>
  ) : null;
};

export const FormTextField = ({ errorMessage, ...rest }: TextFieldProps & { errorMessage?: string }) => (
  <View>
    <View style={useStyle(STYLE).field}>
      <TextField
        autoCapitalize="characters"
        autoCorrect={false}
        editable={!rest.disabled}
        error={!!errorMessage}
        {...rest}
      />
    </View>
    <FormErrorMessage message={errorMessage} />
  </View>
);

interface PickerBoxProps<Value> {
  dropdownItems: DropdownItem<Value>[];
  pickerName: PickerName;
  /** Without one the first item is chosen until the reader chooses another. */
  placeholder?: string;
  label?: string;
  hasError?: boolean;
  /** Also hears of a choice made on an earlier visit. Give a stable function. */
  onSelect: (value: Value) => void;
}

const PickerBox = <Value,>(props: PickerBoxProps<Value>) => {
  const { dropdownItems: items, pickerName, placeholder, label = placeholder, onSelect } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const { pickerListItems: offered = items, selectedIndex = -1 } =
    useSelector(PickerSelectors.selectPicker(pickerName)) ?? {};
  // By its words: the service's list may come late, and in another order than the copy of the last visit.
  const index = items.findIndex(({ display }) => display === offered[selectedIndex]?.display);
  const item = items[index] ?? (placeholder ? undefined : items[0]);
  const value = item?.value;
  useEffect(() => {
    if (value) onSelect(value);
  }, [value, onSelect]);

  const displayName = item?.display ?? placeholder ?? '';
  const isEmpty = displayName === placeholder;
  const open = () => {
    // A placeholder that reads like an item would tick that item, which then couldn't be chosen.
    const ticked = index < 0 && placeholder ? '' : displayName;
    dispatch(PickerActions.setUpPicker({ items, pickerName, displayName: ticked, defaultIndex: index }));
    navigateTo(RouteActions.ShowPicker(pickerName));
  };
  return (
    <Touchable
      accessibilityLabel={isEmpty ? label : `${label} ${displayName}`}
      accessibilityRole="button"
      onPress={open}
      style={[styles.box, props.hasError && styles.boxWithError]}
    >
      <Text numberOfLines={1} style={[styles.text, isEmpty && styles.placeholder]}>
        {displayName}
      </Text>
      <Icon color={colors.primaryDark} name={Icons.chevron_down} size={28} />
    </Touchable>
  );
};

export const FormSelectField = <Value,>({
  errorMessage,
  ...rest
}: PickerBoxProps<Value> & { errorMessage?: string }) => (
  <View>
    <PickerBox {...rest} hasError={!!errorMessage} />
    <FormErrorMessage message={errorMessage} />
  </View>
);

interface PaymentInformationProps {
  billingCycleDays: DropdownItem<number>[];
  onPaymentDaySelect: (day: number) => void;
}

/** The choice of the billing day. A subscriber who changes how they pay keeps theirs. */
export const PaymentInformation = ({ billingCycleDays, onPaymentDaySelect }: PaymentInformationProps) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  // What is sent without a list.
  const firstDay = [{ display: t('billing~1st'), value: 1 }];
  if (useSelector(getIsEditingSubs)) return null;
  return (
    <View>
      <Text style={styles.label}>{t('Billing Day:')}</Text>
      <PickerBox
        dropdownItems={billingCycleDays.length > 0 ? billingCycleDays : firstDay}
        label={t('Billing Day:')}
        onSelect={onPaymentDaySelect}
        pickerName={Pickers.BillingDate}
      />
      <Text style={styles.hint}>{t('Your first month will be billed proportionately')}</Text>
    </View>
  );
};
