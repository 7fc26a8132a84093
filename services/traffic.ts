/*
 * Declares the traffic endpoints as a table that `apiClass` turns into one client: each entry
 * joins a path to the type of its answer, and the names in braces are the values a caller
 * supplies. The types given to `gives` exist only for the compiler, so an answer of another shape
 * goes unnoticed here.
 */
import { apiClass } from './client';
import { get } from './operation';

export interface Province {
  province_id: string;
  province: string;
}

export interface TrafficRegion {
  /** A province's entry "ALL" has the province's id with "fake" in it. */
  id: string;
  name: string;
  pushtopic: string;
}

export interface TrafficIncident {
  incidentId: string;
  imageUrl: string;
  incidentType: string;
  town: string;
  road: string;
  description: string;
  lastUpdated: string;
  severity: string;
}

export const TrafficApi = apiClass({
  v2TrafficProvincesGet: get('/v2/traffic/provinces').gives<Province[]>(),
  v2TrafficRegionsGet: get('/v2/traffic/regions').gives<TrafficRegion[]>(),
  v2TrafficRegionsProvinceidGet: get('/v2/traffic/regions/{provinceId}').gives<TrafficRegion[]>(),
  v2TrafficIncidentsProvinceProvinceidGet: get('/v2/traffic/incidents/province/{provinceId}').gives<
    TrafficIncident[]
  >(),
  v2TrafficIncidentsRegionRegionidGet: get('/v2/traffic/incidents/region/{regionId}').gives<TrafficIncident[]>(),
});
