/*
 * Keeps the state of the area form and the rules for filling it. Provinces are fetched into the
 * store when none are known; picking one fetches its areas into local state, and picking an area
 * makes the form valid. Saving clears the form, calls onSave and then passes the location to
 * updateLocation.
 */
import { useEffect, useRef, useState } from 'react';
import { dispatch, showSnackbar } from '../../core';
import { TrafficApi, type TrafficRegion } from '../../framework';
import { translate } from '../../i18n';
import { TrafficActions } from '../actions';
import { provincesOf, regionsOf } from '../mappers';
import type { TrafficLocation, TrafficProvince } from '../types';

export interface AreaFormProps {
  provinces: TrafficProvince[];
  updateLocation: (location: TrafficLocation) => void;
  onSave: () => void;
}

interface Form {
  province?: TrafficProvince;
  area?: TrafficRegion;
  /** Opening the area list again takes the pick back, while its name stays in the field. */
  isAreaPicked: boolean;
  openList?: 'provinces' | 'areas';
  /** The rows of the area list. Opening the province list empties it. */
  areaList: TrafficRegion[];
  provinceAreas: TrafficRegion[];
  alerts: boolean;
}

const blank: Form = { isAreaPicked: false, areaList: [], provinceAreas: [], alerts: false };

/** Asks once, and only while the store has none: they are kept. True while it waits. */
const useProvinces = (areKnown: boolean) => {
  const [isLoading, setIsLoading] = useState(!areKnown);
  useEffect(() => {
    // The flag also drops after a failure, so the request isn't repeated until the form is mounted
    // again.
    if (!isLoading) return;
    TrafficApi.listProvinces()
      .then((answer) => dispatch(TrafficActions.setProvinces(provincesOf(answer))))
      .catch(() => showSnackbar({ text: translate('traffic~Unable to get province list') }))
      .finally(() => setIsLoading(false));
  }, [isLoading]);
  return isLoading;
};

export const useAreaForm = ({ provinces, updateLocation, onSave }: AreaFormProps) => {
  const [form, setForm] = useState(blank);
  // Merges into the latest state, not that of the render: an alert switched while areas are being
  // fetched survives their arrival.
  const change = (changes: Partial<Form>) => setForm((before) => ({ ...before, ...changes }));
  const lastPick = useRef(0);
  const { province, area, alerts } = form;
  // Opening the province list empties areaList, so a picked area stops being valid until a new
  // choice is made.
  const isValid = form.isAreaPicked && form.areaList.some(({ name }) => name === area?.name);

  /** Only the last pick's areas count: those of another province would be saved under this one. */
  const pickProvince = async (picked: TrafficProvince) => {
    const pick = ++lastPick.current;
    // The former area goes with its province; only the alert choice is carried over.
    setForm({ ...blank, alerts, province: picked });
    const areas = await TrafficApi.listRegionsByProvince(picked.province_id)
      .then(regionsOf)
      .catch(() => undefined);
    // If a second province is picked before the first answers, the first holds 1 against 2 and is
    // dropped, its failure included.
    if (pick !== lastPick.current) return;
    if (areas) change({ areaList: areas, provinceAreas: areas });
    else showSnackbar({ text: translate('traffic~Unable to get region list by province') });
  };

  const save = () => {
    if (!isValid || !province || !area) {
      showSnackbar({ text: translate('traffic~Please select a valid province and area') });
      return;
    }
    // The values below were read at render, so clearing the form first doesn't change what is
    // saved.
    setForm(blank);
    onSave();
    // An area named ALL takes the province's name but keeps its own id.
    const name = area.name === 'ALL' ? province.province : area.name;
    updateLocation({ id: area.id, name, alerts, persistedToServer: false });
  };

  return {
    ...form,
    isValid,
    isLoading: useProvinces(provinces.length > 0),
    openProvinces: () => change({ openList: 'provinces', areaList: [] }),
    pickProvince,
    // Brings back the rows that opening the province list had emptied, without a new request.
    openAreas: () => change({ openList: 'areas', areaList: form.provinceAreas, isAreaPicked: false }),
    pickArea: (picked: TrafficRegion) => change({ openList: undefined, area: picked, isAreaPicked: true }),
    setAlerts: (isOn: boolean) => change({ alerts: isOn }),
    save,
  };
};
