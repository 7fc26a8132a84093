/*
 * Collects a reader's bank details, shows the mandate for them, and dispatches the action that
 * `onSubmit` makes of the validated values. `useBankFields` holds and checks the texts, while the
 * account type and payment day are state of the view. The button either submits or, while the
 * fields aren't ready, validates them and scrolls to the first problem. The exported container
 * keys the view by user id, so another reader starts with fresh state.
 */
import { type ComponentProps, memo, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useUserId } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import type { Action } from '../../core/types';
import type { DebitOrderDetails } from '../../framework';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Button, ErrorView } from '../../ui/ui';
import { AwaitedClaims } from '../components/AwaitedClaims';
import { Pickers } from '../components/dropdownItems';
import { FlowPage } from '../components/FlowPage';
import { FormErrorMessage, FormSelectField, FormTextField } from '../components/fields';
import { PlanAndDay } from '../components/PlanAndDay';
import { PlenvoFooter } from '../components/PlenvoFooter';
import { StepPixels } from '../components/StepPixels';
import { column, useFlowStyle } from '../components/style';
import { TermsAndPrivacy } from '../components/TermsAndPrivacy';
import { useDropdownItems } from '../components/useDropdownItems';
import { hasRenewalFailed } from '../flow/selectors';
import { hasTerms } from '../products/ProductRules';
import type { RatePlan } from '../products/types';
import { Mandate } from './Mandate';
import { getDebitOrderState } from './slice';
import { type FieldName, useBankFields } from './useBankFields';

const STYLE = ThemeManager.defineComponent('debit_order', {
  fields: { ...column, paddingTop: 8, paddingBottom: 24, gap: 12 },
  agree: { marginTop: 24, marginBottom: 12, marginHorizontal: 0 },
});

/** The fields from the top, a pill and a gap each: close enough to bring one into view. */
const ROW_HEIGHT = 56;
/**
 * Position of each checked field in the column. The branch code stands at 4 without an entry, as
 * it isn't a `FieldName`, which is why the account number is 5.
 */
const rows: Record<FieldName, number> = { initials: 0, firstName: 1, lastName: 2, bankName: 3, accountNumber: 5 };

// Each key draws the form again, but not these.
const Head = memo(PlanAndDay);
const Terms = memo(TermsAndPrivacy);
const Footer = memo(PlenvoFooter);
const Pixels = memo(StepPixels);
/**
 * `memo` returns a component type of its own; the cast gives back the signature of
 * `FormSelectField`, so the props are checked as before.
 */
const Select = memo(FormSelectField) as typeof FormSelectField;
const Field = memo(FormTextField);

interface CheckedFieldProps extends ComponentProps<typeof FormTextField> {
  name: FieldName;
  /**
   * Passed down as it is, together with `name`. A closure made for each field in the parent would
   * differ on each render and defeat `memo`, and so would a `setField` that changes its identity.
   */
  setField: (name: FieldName, text: string) => void;
}

const CheckedField = memo(({ name, setField, ...rest }: CheckedFieldProps) => (
  <FormTextField {...rest} onChangeText={(text) => setField(name, text)} />
));

interface DebitOrderViewProps {
  /**
   * Only makes the action; the view dispatches it.
   */
  onSubmit: (details: DebitOrderDetails) => Action;
  plan: RatePlan;
  /** Of the reader's account with us: the debit order's reference. */
  accountNumber: string;
  /** A subscriber changes how they pay, and keeps their `billingDay`. */
  isEditing?: boolean;
  /**
   * When given, it wins over the day picked in the form, for the mandate as well as for what is
   * submitted.
   */
  billingDay?: number;
  /** Locks the fields. */
  working?: boolean;
  /** The reader has agreed, and the outcome isn't there yet. */
  isBusy: boolean;
  buttonLabel?: string;
}

const DebitOrderView = (props: DebitOrderViewProps) => {
  const { plan, accountNumber, working = false } = props;
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const flow = useFlowStyle();
  const dispatch = useDispatch();
  const { isLoading, failedToLoadGatewayMaps, gatewayMaps, error } = useSelector(getDebitOrderState);
  // The selector must stay on the left of `&&`: after `isBusy` the hook would be skipped on some
  // renders, which React doesn't allow.
  const areClaimsMissing = useSelector(hasRenewalFailed) && props.isBusy;
  const { banks, accountTypes, billingCycleDays } = useDropdownItems();
  const { fields, setField, branchCode, setBranchCode, setBank, isReady, validateAll } = useBankFields();
  // Undefined until the reader picks one; `submit` then falls back on the first account type in
  // the list, or on an empty text if the list is empty.
  const [accountType, setAccountType] = useState<string>();
  const [chosenDay, setChosenDay] = useState(1);
  const paymentDay = props.billingDay ?? chosenDay;
  const page = useRef<ScrollView>(null);
  // A ref, as a new position needs no redraw. Hooks have to stay above the early return that
  // follows, so that each render calls the same ones in the same order.
  const fieldsTop = useRef(0);

  // Without its terms there is nothing to agree to.
  if (failedToLoadGatewayMaps || !hasTerms(plan)) return <ErrorView />;

  // Takes the `validatedValue` of each text, not the raw input, and is the button's handler only
  // while `isReady` is true. The day is sent only for a plan that displays its billing date: with
  // `paymentDay` 15 such a plan sends 15, any other sends 0.
  const submit = () =>
    dispatch(
      props.onSubmit({
        accountType: accountType ?? accountTypes[0]?.value ?? '',
        reference: accountNumber,
        initials: fields.initials.validatedValue,
        firstName: fields.firstName.validatedValue,
        lastName: fields.lastName.validatedValue,
        accountNumber: fields.accountNumber.validatedValue,
        branchCode,
        billingCycleDay: plan.displayBillingDate ? paymentDay : 0,
        paymentFrequency: plan.billingPeriod.toLowerCase(),
        productCharge: plan.priceValue,
      }),
    );
  // Called by a button that looks disabled but can still be pressed, so the reader learns what is
  // missing. `validateAll` gives the name of the first wrong field, or nothing. With the fields
  // starting at 400 and `accountNumber` wrong, the page scrolls to 400 + 5 * 56 = 680.
  const showProblems = () => {
    const first = validateAll();
    if (first) page.current?.scrollTo({ y: fieldsTop.current + rows[first] * ROW_HEIGHT });
  };
  // Gathers what each checked field needs. It passes plain values and the shared `setField`, so a
  // key typed in one field lets `memo` skip the others.
  const text = (name: FieldName) => {
    const { value, errorMessage } = fields[name];
    return { value, errorMessage, name, setField, disabled: working };
  };

  // `Mandate` gets the same `paymentDay` that `submit` uses, so a newly picked day shows there
  // before the reader agrees. While claims are missing, `AwaitedClaims` takes the button's place
  // and nothing can be submitted from here.
  return (
    <FlowPage ref={page}>
      <Pixels step="DebitOrder" />
      <Head
        billingCycleDays={billingCycleDays}
        editing={props.isEditing ? 'debit-order' : undefined}
        onPaymentDaySelect={setChosenDay}
        plan={plan}
      />
      <View
        onLayout={({ nativeEvent }) => {
          // Stored again on each layout, since a change of height above the fields moves them.
          fieldsTop.current = nativeEvent.layout.y;
        }}
        style={styles.fields}
      >
        <CheckedField {...text('initials')} placeholder={t('Initials')} />
        <CheckedField {...text('firstName')} placeholder={t('First name')} />
        <CheckedField {...text('lastName')} placeholder={t('Surname')} />
        <Select
          dropdownItems={banks}
          errorMessage={fields.bankName.errorMessage}
          onSelect={setBank}
          pickerName={Pickers.Bank}
          placeholder={t('Bank Name')}
        />
        <Field
          keyboardType="number-pad"
          onChangeText={setBranchCode}
          placeholder={t('Branch Code')}
          value={branchCode}
        />
        <CheckedField
          {...text('accountNumber')}
          autoComplete="off"
          keyboardType="number-pad"
          placeholder={t('Account Number')}
        />
        <Select
          dropdownItems={accountTypes}
          label={t('Account Type')}
          onSelect={setAccountType}
          pickerName={Pickers.AccountType}
        />
      </View>
      <Mandate accountNumber={accountNumber} gateway={gatewayMaps} paymentDay={paymentDay} plan={plan} />
      <View style={flow.column}>
        <FormErrorMessage message={error} />
        {areClaimsMissing ? (
          <AwaitedClaims />
        ) : (
          <Button
            analyticsName={AnalyticsEvents.SUBSCRIBE_PAY_NOW}
            containerStyle={styles.agree}
            disabled={isLoading || working}
            disabledStyle={flow.buttonDisabled}
            loading={props.isBusy}
            onPress={isReady ? submit : showProblems}
            style={isReady ? flow.button : flow.buttonDisabled}
          >
            {props.buttonLabel ?? t('Agree and pay')}
          </Button>
        )}
        <Terms textBeforeTerm={`${t('When you subscribe, our')} `} />
      </View>
      <Footer />
    </FlowPage>
  );
};

/** Bank details and the mandate. What one reader has typed is not for the next. */
export const DebitOrderContainerView = (props: DebitOrderViewProps) => <DebitOrderView key={useUserId()} {...props} />;
