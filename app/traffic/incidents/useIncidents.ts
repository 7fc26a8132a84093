import { useCallback, useEffect, useRef, useState } from 'react';
import { useConnectionReturn } from '../../core';
import { TrafficApi, type TrafficIncident } from '../../framework';
import { incidentsOf } from '../mappers';

/** A whole province's area has the province's id with this in it. */
const PROVINCE_MARK = 'fake';

export const isWholeProvince = (id: string) => id.includes(PROVINCE_MARK);

const timeOf = ({ lastUpdated }: TrafficIncident) => new Date(lastUpdated).getTime() || 0;

/** The latest first, and those without a date last. Equal times keep their order. */
export const sortByDateDesc = (one: TrafficIncident, other: TrafficIncident) => timeOf(other) - timeOf(one);

const incidentsIn = async (id: string) => {
  const answer = isWholeProvince(id)
    ? await TrafficApi.incidentsByProvince(id.replace(PROVINCE_MARK, ''))
    : await TrafficApi.incidentsByRegion(id);
  return incidentsOf(answer).sort(sortByDateDesc);
};

/** A long list is drawn this many cards at a time, so that the screen answers in between. */
const BATCH = 20;

export interface Refreshing {
  /** The tab has been pulled. The first section that has its answer ends this. */
  refreshIncidents: boolean;
  setRefreshing: (isRefreshing: boolean) => void;
}

/** An area's incidents: loaded when it shows and once at each pull, and kept until others come. The newest load wins. */
export const useIncidents = (id: string, { refreshIncidents, setRefreshing }: Refreshing) => {
  const [state, setState] = useState({ incidents: [] as TrafficIncident[], isLoaded: false, hasFailed: false });
  const [drawn, setDrawn] = useState(BATCH);
  const newest = useRef(0);
  const wasRefreshing = useRef(refreshIncidents);

  const load = useCallback(async () => {
    const own = ++newest.current;
    const incidents = await incidentsIn(id).catch(() => undefined);
    if (own !== newest.current) return;
    setState((held) => ({ incidents: incidents ?? held.incidents, isLoaded: true, hasFailed: !incidents }));
    setDrawn(BATCH);
    setRefreshing(false);
  }, [id, setRefreshing]);

  useEffect(() => {
    load();
    return () => void ++newest.current;
  }, [load]);

  useEffect(() => {
    if (refreshIncidents && !wasRefreshing.current) load();
    wasRefreshing.current = refreshIncidents;
  }, [refreshIncidents, load]);

  useConnectionReturn(() => {
    if (state.hasFailed) load();
  });

  const count = state.incidents.length;
  useEffect(() => {
    if (drawn >= count) return;
    const next = setTimeout(() => setDrawn(drawn + BATCH), 50);
    return () => clearTimeout(next);
  }, [drawn, count]);

  return { ...state, incidents: state.incidents.slice(0, drawn) };
};
