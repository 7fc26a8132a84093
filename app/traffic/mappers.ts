/*
 * Translates between the service's records and the app's own. Lists arrive as `unknown` and have
 * each wanted field turned into text, so later code need not check types.
 */
import { asText, recordsOfList } from '../core';
import type { TrafficIncident, TrafficLocationModel, TrafficRegion } from '../framework';
import type { TrafficLocation, TrafficState } from './types';

/**
 * Alerts that were never set are sent as off.
 */
export const locationToTraffic = ({ id, name, alerts = false }: TrafficLocation): TrafficLocationModel => ({
  regionId: id,
  regionName: name,
  sendAlerts: alerts,
  primary: false,
});

/**
 * Only a real `true` switches alerts on. A model without an id still gives an area, so the caller
 * has to filter.
 */
export const trafficToLocation = (model: Partial<TrafficLocationModel>): TrafficLocation => ({
  id: asText(model.regionId),
  name: asText(model.regionName),
  alerts: model.sendAlerts === true,
  persistedToServer: true,
});

/** The records of a service's list with these fields, each a text. */
const textRecords = <Field extends string>(answer: unknown, ...fields: Field[]) =>
  recordsOfList(answer).map(
    (record) => Object.fromEntries(fields.map((field) => [field, asText(record[field])])) as Record<Field, string>,
  );

/**
 * Records without an id are dropped, and of two with the same id the later stays.
 */
export const provincesOf = (answer: unknown): TrafficState['provinces'] =>
  Object.fromEntries(
    textRecords(answer, 'province_id', 'province')
      .filter((province) => province.province_id)
      .map((province) => [province.province_id, province]),
  );

export const regionsOf = (answer: unknown): TrafficRegion[] =>
  textRecords(answer, 'id', 'name', 'pushtopic').filter(({ id }) => id);

/**
 * Nothing is filtered by id here, so incidents may lack one or share it.
 */
export const incidentsOf = (answer: unknown): TrafficIncident[] =>
  textRecords(
    answer,
    'incidentId',
    'imageUrl',
    'incidentType',
    'town',
    'road',
    'description',
    'lastUpdated',
    'severity',
  );
