/*
 * Draws the form for choosing a province and an area and for switching alerts on. All state lives
 * in useAreaForm: presses call its functions, and the values it returns decide which list is open,
 * what the fields show and whether the switch can be used. Provinces and areas have different
 * shapes, so both are first mapped to a common row that one DropDown can draw.
 */
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, Icons, trafficTestIds as ids, useStyle, useTheme } from '../../ui';
import { Button, Icon, Loading, Switch, TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { STYLE } from './style';
import { type AreaFormProps, useAreaForm } from './useAreaForm';

/**
 * Whatever isn't named here, such as onPress, testID and the analytics name, passes straight
 * through to the touchable.
 */
interface FieldProps extends TrackedTouchableProps {
  /**
   * A missing or empty value shows the placeholder instead, in the placeholder's colour.
   */
  value?: string;
  placeholder: string;
  /**
   * Sets both the expanded state given to screen readers and the direction of the chevron, so the
   * two can't disagree.
   */
  isOpen: boolean;
  chevron: { accessibilityLabel: string; testID: string };
}

const Field = ({ value, placeholder, isOpen, chevron, ...touch }: FieldProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  return (
    <TrackedTouchable {...touch} accessibilityState={{ expanded: isOpen }} style={styles.field}>
      <Text style={[styles.fieldText, !value && styles.placeholder]}>{value || placeholder}</Text>
      <Icon {...chevron} color={colors.primaryDark} name={isOpen ? Icons.chevron_up : Icons.chevron_down} size={18} />
    </TrackedTouchable>
  );
};

/**
 * The picked touch props are spread onto the row's touchable, so each row brings its own press
 * handler and analytics.
 */
interface Row extends Pick<TrackedTouchableProps, 'analyticsName' | 'analyticsParams' | 'onPress'> {
  /**
   * Serves as the React key and is compared with the chosen id for highlighting, so it must be
   * unique within a list.
   */
  id: string;
  name: string;
}

const DropDown = ({ rows, chosen, rowId }: { rows: Row[]; chosen?: string; rowId: string }) => {
  const styles = useStyle(STYLE);
  // The area list can be opened while its areas are still being fetched, or after that failed. No
  // empty box is drawn then; if the areas arrive while the list is open, it appears by itself.
  if (rows.length === 0) return null;
  return (
    <View style={styles.dropDown}>
      <ScrollView nestedScrollEnabled>
        {rows.map(({ id, name, ...touch }) => (
          <TrackedTouchable
            key={id}
            {...touch}
            style={[styles.row, id === chosen && styles.chosenRow]}
            testID={createIdFromPrefix(rowId)}
          >
            <Text style={styles.rowText}>{name}</Text>
          </TrackedTouchable>
        ))}
      </ScrollView>
    </View>
  );
};

/** A province, one of its areas or all of it, and whether to be alerted. */
export const TrafficForm = (props: AreaFormProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('traffic');
  // This also starts the request for the provinces when the props bring none.
  const form = useAreaForm(props);
  // Used twice, as the visible text and as the switch's accessibility label, so both say the same.
  const alertText = t('Alert me when there are major incidents in this area');

  const provinceRows = props.provinces.map((province) => ({
    id: province.province_id,
    name: province.province,
    analyticsName: AnalyticsEvents.TRAFFIC_SET_ACTIVE_PROVINCE,
    analyticsParams: { provinceId: province.province_id },
    // Picking a province also closes the list, because the form is reset to a state with no open
    // list.
    onPress: () => form.pickProvince(province),
  }));
  // These rows come from areaList, which is emptied when the province list opens, and not from the
  // full set kept in provinceAreas.
  const areaRows = form.areaList.map((area) => ({
    id: area.id,
    name: area.name,
    analyticsName: AnalyticsEvents.TRAFFIC_SET_ACTIVE_REGION,
    analyticsParams: { regionId: area.id },
    onPress: () => form.pickArea(area),
  }));

  // One openList value governs both drop-downs, so at most one is drawn. Each lies over the
  // heading at the top, not under its field. The save button is only recoloured while the form is
  // invalid: it can still be pressed, and save then answers with a message saying what to select.
  // The alert switch, in contrast, is disabled until an area is picked. The loading layer comes
  // last so that it covers everything before it.
  return (
    <ScrollView contentContainerStyle={styles.form}>
      <View style={styles.head}>
        <Icon color={colors.primaryDark} name={Icons.icon_nav_traffic} size={78} />
        <Text accessibilityRole="header" style={styles.title}>
          {t('Please select a location to view traffic incidents')}
        </Text>
      </View>
      <Field
        analyticsName={AnalyticsEvents.TRAFFIC_SELECT_PROVINCE}
        chevron={{ accessibilityLabel: t('province dropdown'), testID: 'province dropdown' }}
        isOpen={form.openList === 'provinces'}
        onPress={form.openProvinces}
        placeholder={t('Select a province')}
        testID={createIdFromPrefix(ids.TRAFFIC_SELECT_PROVINCE_BUTTON)}
        value={form.province?.province}
      />
      {form.openList === 'provinces' ? (
        <DropDown chosen={form.province?.province_id} rowId={ids.TRAFFIC_PROVINCE_DROPDOWN_ITEM} rows={provinceRows} />
      ) : null}
      <Field
        analyticsName={AnalyticsEvents.TRAFFIC_SELECT_REGION}
        chevron={{ accessibilityLabel: 'region dropdown', testID: 'region dropdown' }}
        isOpen={form.openList === 'areas'}
        onPress={form.openAreas}
        placeholder={t('Select an area')}
        testID={createIdFromPrefix(ids.TRAFFIC_SELECT_AREA_BUTTON)}
        value={form.area?.name}
      />
      {form.openList === 'areas' ? (
        <DropDown chosen={form.area?.id} rowId={ids.TRAFFIC_AREA_DROPDOWN_ITEM} rows={areaRows} />
      ) : null}
      <View style={styles.alertRow}>
        <Text style={styles.alertText} testID={createIdFromPrefix(ids.TRAFFIC_PROVINCE_ALERT_SWITCH_TEXT)}>
          {alertText}
        </Text>
        <Switch
          accessibilityLabel={alertText}
          disabled={!form.isAreaPicked}
          onValueChange={form.setAlerts}
          testID={createIdFromPrefix(ids.TRAFFIC_PROVINCE_ALERT_SWITCH)}
          value={form.alerts}
        />
      </View>
      <Button
        analyticsName={AnalyticsEvents.TRAFFIC_SAVE_LOCATION}
        backgroundColor={form.isValid ? undefined : colors.emptyStateText}
        containerStyle={styles.save}
        onPress={form.save}
        testID={createIdFromPrefix(ids.TRAFFIC_SAVE_LOCATION_BUTTON)}
      >
        {t('Save location')}
      </Button>
      {form.isLoading ? (
        <View style={styles.spinner}>
          <Loading />
        </View>
      ) : null}
    </ScrollView>
  );
};
