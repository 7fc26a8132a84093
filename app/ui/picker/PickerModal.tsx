/*
 * Shows one picker's list in a dialog, found in the store under the name that the route carries. A
 * move dispatches the new index under that name, and the words that the reducer then stores come
 * back as the value shown. The button has work of its own only where nothing valid has been chosen
 * yet; then it closes the dialog.
 */
import { alwaysShowsAnItem, Picker } from '../../../platform/picker';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Button } from '../controls/Button';
import { OrvoModal } from '../modal/OrvoModal';
import { useDialogRoute } from '../modal/useDialogRoute';
import { PickerActions, PickerSelectors } from './slice';
import { useArchiveMonthListStyle } from './style';

/** The list of the field that opened it. Every move is the choice at once: there is nothing to cancel. */
export const PickerModal = ({ route }: ScreenProps<typeof RouteActions.ShowPicker>) => {
  const { pickerName } = route.params;
  const styles = useArchiveMonthListStyle();
  const dispatch = useDispatch();
  const { close } = useDialogRoute();
  const { t } = useTranslation('common');
  // A picker that was never set up has no entry, and the dialog opens with an empty list and the
  // index -1.
  const picker = useSelector(PickerSelectors.selectPicker(pickerName)) ?? {};
  const { pickerListItems: items = [], selectedIndex = -1, displayName } = picker;
  const choose = (index: number) => dispatch(PickerActions.selectIndexFromPicker({ index, pickerName }));
  const select = () => {
    const shown = items.findIndex(({ display }) => display === displayName);
    // A picker that always shows an item reports no move while the reader leaves it there, so the
    // item in view is stored here. With index -1 and the words "Account" in no item, `shown` is -1
    // and index 0 is chosen; words that match item 1 choose 1. An index past the end counts as no
    // choice, and an empty list stores nothing.
    if (alwaysShowsAnItem && items.length && !items[selectedIndex]) choose(Math.max(shown, 0));
    close();
  };
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK}>
      <Picker
        accessibilityLabel={t('Select')}
        isUnfolded
        itemStyle={styles.pickerItem}
        items={items.map(({ display }) => ({ label: display, value: display }))}
        onValueChange={(_, index) => choose(index)}
        selectedValue={displayName}
      />
      <Button
        analyticsName={AnalyticsEvents.PICKER_SUBMIT}
        onPress={select}
        style={styles._button}
        textStyle={styles.buttonText}
      >
        {t('Select')}
      </Button>
    </OrvoModal>
  );
};
