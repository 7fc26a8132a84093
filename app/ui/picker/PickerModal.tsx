import { Picker } from '../../../platform/picker';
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
  const { pickerListItems = [], displayName } = useSelector(PickerSelectors.selectPicker(pickerName)) ?? {};
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK}>
      <Picker
        accessibilityLabel={t('Select')}
        isUnfolded
        itemStyle={styles.pickerItem}
        items={pickerListItems.map(({ display }) => ({ label: display, value: display }))}
        onValueChange={(_, index) => dispatch(PickerActions.selectIndexFromPicker({ index, pickerName }))}
        selectedValue={displayName}
      />
      <Button
        analyticsName={AnalyticsEvents.PICKER_SUBMIT}
        onPress={close}
        style={styles._button}
        textStyle={styles.buttonText}
      >
        {t('Select')}
      </Button>
    </OrvoModal>
  );
};
