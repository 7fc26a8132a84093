// What other features show on home. Home draws each as soon as the later piece is there, and nothing before.
import { homeHeaderButtons } from '../../app/streams/home/HomeTabHeader';
import { streamWidgets } from '../../app/streams/widgets/renderers';
import { SubscriptionBar } from '../../app/subscription/prompts/SubscriptionBar';

// One line per kind of row: `[WidgetType.TIMER]: ({ item }) => <TimerContainer item={item} />`.
streamWidgets.fill({});

// One line per button at the right of the header, from left to right: `weather: WeatherButton`.
homeHeaderButtons.fill({ subscription: SubscriptionBar });
