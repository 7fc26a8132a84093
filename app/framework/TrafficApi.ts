/*
 * Lists provinces, their regions and the traffic incidents in either, as checked bodies. No list
 * is remembered between calls, and ids are passed on unchecked.
 */
import { TrafficApi } from '../../services/traffic';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.traffic;

export function create(config: ClientConfig = Config) {
  const traffic = () => new TrafficApi(config);
  return {
    listProvinces: () => checkedBody(traffic().v2TrafficProvincesGet()),
    listRegions: () => checkedBody(traffic().v2TrafficRegionsGet()),
    listRegionsByProvince: (provinceId: string) => checkedBody(traffic().v2TrafficRegionsProvinceidGet(provinceId)),
    // Takes a province's id, where `incidentsByRegion` takes a region's. Both are strings, so the
    // compiler will not notice a mix-up.
    incidentsByProvince: (provinceId: string) =>
      checkedBody(traffic().v2TrafficIncidentsProvinceProvinceidGet(provinceId)),
    incidentsByRegion: (regionId: string) => checkedBody(traffic().v2TrafficIncidentsRegionRegionidGet(regionId)),
  };
}

export default create();
