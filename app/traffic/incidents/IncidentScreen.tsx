/*
 * Shows the one incident carried by the route's parameters, so nothing is loaded here and a later
 * refresh of the list does not reach it. The card gets no `navigateIncident`, as this is the end
 * of the path.
 */
import { ScrollView } from 'react-native';
import { AnalyticsScreens } from '../../analytics';
import type { RouteActions, ScreenProps } from '../../navigation';
import { ThemeManager, useStyle } from '../../ui';
import { column, page } from '../style';
import { IncidentCard } from './IncidentCard';

const STYLE = ThemeManager.defineComponent('incidentScreen', { page, column });

/** One incident under its camera's picture, as it was when the screen was opened. */
export const IncidentScreen = ({ route }: ScreenProps<typeof RouteActions.Incident>) => {
  const styles = useStyle(STYLE);
  return (
    <ScrollView contentContainerStyle={styles.column} style={styles.page}>
      <IncidentCard incident={route.params.incident} />
    </ScrollView>
  );
};

// Set on the function itself, so it can be read before the screen is drawn.
IncidentScreen.navigationOptions = { analyticsName: AnalyticsScreens.TRAFFIC_INCIDENTS };
