/*
 * Lists the reader's invoices with a checkbox on each row and mails the ticked ones. The list
 * comes from the profile's billing state, while the ticks live in the component as an array of id
 * strings. A row reports a press with its id, the toggle adds or removes that id, and the button
 * below dispatches the whole array together with the paywall's id.
 */
import { memo, useCallback, useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { SubscriptionCheckbox } from '../../auth/ui';
import { recordsIn, useDispatch, useSelector } from '../../core';
import type { Invoice } from '../../framework';
import { useTranslation } from '../../i18n';
import { ProfileActions, ProfileSelectors } from '../../profile';
import { createIdFromPrefix, rowColumn, subscriptionTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { Button, TrackedTouchable } from '../../ui/ui';
import { smallText, useFlowStyle } from '../components/style';
import { getPaywallId } from '../products/selectors';
import { formatAmount, formatInvoiceDate, formatTitleDate } from './formats';
import { StateFlag } from './StateFlag';
import { plainText } from './style';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * In a row paddingTop wins over padding, which gives 14 above and 16 on the other sides. The
 * tabular figures give digits one width, so the right-aligned amounts line up. The button's zero
 * margin has to follow the spread to override it.
 */
const STYLE = ThemeManager.defineComponent('InvoicesScreen', {
  notice: { ...plainText, paddingHorizontal: 16, paddingVertical: 14, textAlign: 'center' },
  list: rowColumn,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 91,
    padding: 16,
    paddingTop: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.listDivider,
    backgroundColor: Colors.backgroundLight,
  },
  description: { flex: 1 },
  title: { ...plainText, ...FontStyles.bold },
  line: { ...smallText, lineHeight: 18, color: Colors.separator },
  due: { color: Colors.textDark },
  amountColumn: { alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'space-between', paddingTop: 2 },
  amount: { ...plainText, ...FontStyles.bold, fontSize: FontSizes.regular, fontVariant: ['tabular-nums'] },
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.listDivider,
    backgroundColor: Colors.backgroundLight,
  },
  button: { ...rowColumn, marginHorizontal: 0 },
});

/**
 * The list's keys, the ticks and the mailed ids all have to be this same string. A numeric id such
 * as 17 would never be found among ticks that hold '17'.
 */
const keyOf = ({ id }: Invoice) => String(id);

interface InvoiceRowProps {
  invoice: Invoice;
  isTicked: boolean;
  /**
   * Has to stay the same function between renders, or the memo around the row saves nothing.
   */
  onToggle: (id: string) => void;
}

/**
 * With the memo, a tick redraws only the row whose isTicked changed, as long as the invoice
 * objects stay the same.
 */
const InvoiceRow = memo(({ invoice, isTicked, onToggle }: InvoiceRowProps) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const { id, invoiceNumber, invoiceDate, dueDate, paid, amount } = invoice;
  // A paid invoice shows its invoice date as the billing date, an unpaid one the day it is due.
  // When the formatter gives nothing, the whole line is dropped instead of showing a label without
  // a date. The title uses the invoice date either way.
  const date = formatInvoiceDate(paid ? invoiceDate : dueDate);
  return (
    <TrackedTouchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isTicked }}
      analyticsName={AnalyticsEvents.INVOICE_CHECKBOX_CHECKED}
      analyticsParams={{ id }}
      onPress={() => onToggle(keyOf(invoice))}
      style={styles.row}
    >
      <SubscriptionCheckbox checked={isTicked} />
      <View style={styles.description}>
        <Text style={styles.title}>{formatTitleDate(invoiceDate)}</Text>
        <Text style={styles.line}>{`${t('ID')}: #${invoiceNumber ?? ''}`}</Text>
        {date ? (
          <Text
            style={[styles.line, !paid && styles.due]}
          >{`${paid ? t('BILLING DATE') : t('DUE DATE')}: ${date}`}</Text>
        ) : null}
      </View>
      <View style={styles.amountColumn}>
        <StateFlag tone={paid ? 'paid' : 'due'} word={paid ? t('paid') : t('due')} />
        <Text style={styles.amount}>{formatAmount(amount)}</Text>
      </View>
    </TrackedTouchable>
  );
});

/** The invoices of the last account summary. Ticks stay after a mail, and go with the tab. */
export const Invoices = () => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const flow = useFlowStyle();
  const dispatch = useDispatch();
  const paywallId = useSelector(getPaywallId);
  const invoices = useSelector((state) => ProfileSelectors.getBilling(state).invoices);
  // Ids in the order of ticking: from ['7', '9'], a press on 7 leaves ['9'], and another press
  // gives ['9', '7'].
  const [ticked, setTicked] = useState<string[]>([]);
  // Works on the list that React hands in, not on the one of this render. That allows the empty
  // dependencies, which keep the function stable for the rows, and quick presses don't undo each
  // other.
  const toggle = useCallback(
    (id: string) => setTicked((ids) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id])),
    [],
  );
  // The inline renderItem is new on each render, and that is how FlatList learns of a changed
  // tick; a stable one would need the ticks in extraData. Seven first rows of at least 91 fill 637
  // points. A windowSize of 5 keeps the visible part and about two screens on either side. The
  // button is disabled without ticks, so no press sends an empty list.
  return (
    <>
      <Text style={styles.notice}>{t('Select the invoices you would like emailed')}</Text>
      <FlatList
        contentContainerStyle={styles.list}
        data={recordsIn(invoices) as object[] as Invoice[]}
        initialNumToRender={7}
        keyExtractor={keyOf}
        removeClippedSubviews
        renderItem={({ item }) => (
          <InvoiceRow invoice={item} isTicked={ticked.includes(keyOf(item))} onToggle={toggle} />
        )}
        windowSize={5}
      />
      <View style={styles.bar}>
        <Button
          analyticsName={AnalyticsEvents.EMAIL_INVOICES_LINK}
          containerStyle={styles.button}
          disabled={ticked.length === 0}
          disabledStyle={flow.buttonDisabled}
          onPress={() => dispatch(ProfileActions.emailInvoicesAction(ticked, paywallId))}
          style={flow.button}
          testID={createIdFromPrefix(subscriptionTestIds.EMAIL_INVOICES_BUTTON)}
        >
          {t('Email invoices')}
        </Button>
      </View>
    </>
  );
};
