/*
 * Chooses an agricultural page by the `type` of the market in the route's params and takes the
 * screen's title from that market's name. Only the 'afgri' page needs the market itself, and a
 * type other than the three leaves the screen empty.
 */
import type { RouteActions, ScreenOptions, ScreenProps } from '../../navigation';
import { ThemedSafeAreaView } from '../../ui/ui';
import { AfgriMarkets } from './AfgriMarkets';
import { AmtMarkets } from './AmtMarkets';
import { AuctionMarkets } from './AuctionMarkets';

type Props = ScreenProps<typeof RouteActions.AgriculturalMarkets>;

export const AgriculturalMarketsScreen = ({ route }: Props) => {
  const { market } = route.params;
  return (
    <ThemedSafeAreaView>
      {market.type === 'afgri' && <AfgriMarkets config={market} />}
      {market.type === 'amt' && <AmtMarkets />}
      {market.type === 'auction' && <AuctionMarkets />}
    </ThemedSafeAreaView>
  );
};

AgriculturalMarketsScreen.navigationOptions = ({ route }: Props): ScreenOptions => ({
  title: route.params.market.name,
});
