/*
 * Shows the indicators of one stream's market as rows on a card, with a waiting sign until there
 * are some. The container reads from context whether its page is in view. If it is, and there is a
 * connection, the component requests the indicators under the stream's name and reads them back
 * from the store under the same name.
 */
import { memo, useCallback, useContext } from 'react';
import { Text, View } from 'react-native';
import { asText, selectIsConnected, useDispatch, useSelector } from '../core';
import { useConfig } from '../core/config';
import { useTranslation } from '../i18n';
import { StreamIsActiveContext, useWithStories } from '../streams/ui';
import { MarketsActions } from './actions';
import { Cell, Footer, Movement, Waiting } from './parts';
import { useMarket } from './selectors';
import { useMarketsStyle } from './style';

/**
 * The provider is compared in lower case, so its capitals don't matter. With another provider, or
 * none, the footer keeps just its text.
 */
const ProviderLogo = () => {
  const styles = useMarketsStyle();
  if (asText(useConfig().market?.provider).toLowerCase() !== 'iress') return null;
  return (
    <Text allowFontScaling={false} style={styles.providerLogo}>
      iress
    </Text>
  );
};

/** The figures of the market whose stream it stands in. Only the page in view asks for them. */
export const Markets = memo(({ stream, isActive }: { stream: string; isActive: boolean }) => {
  const styles = useMarketsStyle();
  const { t } = useTranslation('markets');
  const dispatch = useDispatch();
  const indicators = useMarket(stream)?.indicators;
  // A request without a connection would be dropped, also one before the first check has answered.
  const asks = useSelector(selectIsConnected) && isActive;

  // The callback stays the same function between renders until `asks`, `stream` or `dispatch`
  // changes. Coming into view or getting a connection therefore hands over a new one, which then
  // dispatches.
  useWithStories(
    useCallback(() => {
      if (asks) dispatch(MarketsActions.requestIndicators(stream));
    }, [asks, dispatch, stream]),
  );

  // An empty list is treated like one that hasn't arrived: both show the waiting sign. Rows are
  // keyed by `description`, which must differ within a market.
  return (
    <View style={styles.card}>
      {indicators?.length ? (
        indicators.map(({ description, price, movement, movementDescription }) => (
          <View accessible key={description} style={styles.row}>
            <Cell style={[styles.text, styles.nameColumn]}>{description}</Cell>
            <Cell style={[styles.figure, styles.bold, styles.priceColumn]}>{price}</Cell>
            <Movement direction={movement} percentage={movementDescription} style={styles.movementColumn} />
          </View>
        ))
      ) : (
        <Waiting />
      )}
      <Footer text={t(' All JSE data delayed by at least 15 minutes')}>
        <ProviderLogo />
      </Footer>
    </View>
  );
});

/**
 * The context is read out here so that the memoised component gets two plain props, and a render
 * of the parent that changes neither doesn't draw the rows again.
 */
export const MarketsContainer = ({ stream }: { stream: string }) => (
  <Markets isActive={useContext(StreamIsActiveContext)} stream={stream} />
);
