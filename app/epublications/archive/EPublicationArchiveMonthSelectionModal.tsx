/*
 * Lets the reader pick a month and a year of a title's archive on two wheels. The wheels start at
 * the stored selection and then live in local state; pressing the button writes the choice to the
 * store and closes the dialog. The months on offer depend on the year, so a change of year can
 * also move the month. The archive screen reads the same stored selection and loads from it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Picker } from '../../../platform/picker';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { useArchiveMonthListStyle } from '../../ui/picker';
import { Button, OrvoModal } from '../../ui/ui';
import { EPublicationsSetSelectedEditionArchive } from '../actions';
import {
  createFormattedMonthDateString,
  createFormattedMonthTitle,
  generatePickerItems,
  monthTitles,
  useGetMonth,
  useGetYear,
  yearTitles,
} from './monthPicker';

/** Nothing changes before "Select". */
export const EPublicationArchiveMonthSelectionModal = ({
  route,
  navigation,
}: ScreenProps<typeof RouteActions.EPublicationEditionArchiveMonthSelection>) => {
  const { id = '', name: publicationName = '', archiveStartDate } = route.params.publication;
  const publicationId = String(id);
  const styles = useArchiveMonthListStyle();
  const { t } = useTranslation('ePublications');
  const dispatch = useDispatch();
  // The hook runs on every draw, but useState takes its result just the first time. Later changes
  // to the stored selection therefore don't move the wheels.
  const [year, setYear] = useState(useGetYear(archiveStartDate));
  const [month, setMonth] = useState(useGetMonth());
  // Worked out anew from the chosen year. If the archive starts in June 2018 and the wheels go
  // from March 2019 to 2018, March is no longer listed and the month becomes June. Setting state
  // during the draw is fine here because the new month is in the list, so the condition is false
  // on the next pass.
  const months = monthTitles(archiveStartDate, year);
  // The archive's first year lacks its first months.
  if (months[0] && !months.includes(month)) setMonth(months[0]);

  // Computed once per draw, so the stored selection and the button's analytics carry the same
  // date.
  const monthDate = createFormattedMonthDateString(month, year);
  const select = () => {
    // A second press, while the dialog leaves, must not close the page beneath.
    if (!navigation.isFocused()) return;
    // The title and the date are stored together, because the bar above the archive shows the one
    // and the request for editions uses the other.
    dispatch(
      EPublicationsSetSelectedEditionArchive({
        publicationId,
        monthTitle: createFormattedMonthTitle(month, year),
        monthDate,
      }),
    );
    // Comes after the dispatch, so the selection is already in place when the archive is seen
    // again. Leaving also takes the focus away, which is what the check at the top relies on.
    navigation.goBack();
  };
  // Shared by both wheels, each taking half of the row.
  const wheel = { isUnfolded: true, itemStyle: styles.pickerItem, style: [styles.picker, { width: '50%' as const }] };

  return (
    <OrvoModal
      analyticsCloseEvent={AnalyticsEvents.EPUBLICATIONS_EDITIONS_ARCHIVE_FILTER_CLOSE}
      analyticsParams={{ publicationId, publicationName }}
    >
      <View style={styles.pickerRow}>
        <Picker
          {...wheel}
          accessibilityLabel={t('Month')}
          items={generatePickerItems(months)}
          onValueChange={setMonth}
          selectedValue={month}
        />
        <Picker
          {...wheel}
          accessibilityLabel={t('Year')}
          items={generatePickerItems(yearTitles(archiveStartDate))}
          onValueChange={setYear}
          selectedValue={year}
        />
      </View>
      <Button
        analyticsName={AnalyticsEvents.EPUBLICATIONS_EDITIONS_ARCHIVE_FILTER_SUBMIT}
        analyticsParams={{ publicationId, publicationName, date: monthDate }}
        onPress={select}
        style={styles._button}
        textStyle={styles.buttonText}
      >
        {t('common~Select')}
      </Button>
    </OrvoModal>
  );
};
