/*
 * Reads currencies, commodities and indices from the markets service and passes each answer
 * through `checkedBody`. The clients are built at each call from the config that `create` was
 * given.
 */
import { CommoditiesApi, CurrenciesApi, IndicesApi } from '../../services/markets';
import { configGet } from '../core/config';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.markets;

/**
 * A function, so that the language is read at the time of each call and not once when the module
 * loads.
 */
const language = () => configGet().api.queryLanguage;

export function create(config: ClientConfig = Config) {
  const commodities = () => new CommoditiesApi(config);
  const indices = () => new IndicesApi(config);
  return {
    // The language is the second parameter here; the undefined holds the place of the first.
    listCurrencies: () => checkedBody(new CurrenciesApi(config).v1CurrenciesGet(undefined, language())),
    listCommodities: () => checkedBody(commodities().v1CommoditiesGet(language())),
    listCommoditiesAfgri: () => checkedBody(commodities().v1CommoditiesAfgriGet()),
    listCommoditiesAmt: () => checkedBody(commodities().v1CommoditiesAmtGet(language())),
    listJSE: () => checkedBody(indices().v1IndicesJSEGet(language())),
    listInternational: () => checkedBody(indices().v1IndicesInternationalGet()),
  };
}

export default create();
