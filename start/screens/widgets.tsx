// What other features show on home. Home draws each as soon as the later piece is there, and nothing before.

import { SubscriptionAwareWeatherButton } from '../../app/components/Weather/header/WeatherButton';
import { MarketsContainer } from '../../app/markets/Markets';
import { WidgetType } from '../../app/streams';
import { homeHeaderButtons } from '../../app/streams/home/HomeTabHeader';
import { streamWidgets } from '../../app/streams/widgets/StreamWidgets';
import { SubscriptionBar } from '../../app/subscription/prompts/SubscriptionBar';
import { ElectionResultWidget } from '../../app/widgets/elections/ElectionResultWidget';
import { SearchFormWidget } from '../../app/widgets/matricResults/SearchFormWidget';
import { SignUpFormWidget } from '../../app/widgets/matricResults/SignUpFormWidget';

// One line per kind of row.
streamWidgets.fill({
  ...streamWidgets.get(),
  [WidgetType.MARKET]: ({ item }) => <MarketsContainer stream={String(item.stream)} />,
  [WidgetType.ELECTION_RESULT]: () => <ElectionResultWidget />,
  [WidgetType.MATRIC_RESULTS_SIGNUP]: () => <SignUpFormWidget />,
  [WidgetType.MATRIC_RESULTS_SEARCH]: () => <SearchFormWidget />,
});

// One line per button at the right of the header, from left to right: `weather: WeatherButton`.
homeHeaderButtons.fill({ subscription: SubscriptionBar, weather: SubscriptionAwareWeatherButton });
