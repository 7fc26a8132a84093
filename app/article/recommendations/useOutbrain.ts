/*
 * Picks the recommendation settings for this platform and site out of the configuration and keeps
 * them in state. The effect runs on mount and again when the site changes, so the first render has
 * recommendations switched off.
 */
import { useEffect, useState } from 'react';
import { device } from '../../../platform/device';
import { configGet } from '../../core/config';

interface OutbrainSettings {
  shouldUseOutbrain: boolean;
  widgetID?: string;
  appKey?: string;
}

/** Read when the footer first shows: a later configuration takes nothing from under the reader's finger. */
export const useOutbrain = (siteId: number | undefined) => {
  const [settings, setSettings] = useState<OutbrainSettings>({ shouldUseOutbrain: false });
  useEffect(() => {
    const { enabledByOS, appKeyByOS, widgetIDByOS, disabledSites } = configGet().outbrainV2 ?? {};
    // Ids are compared as text, so 1 matches '1', and an article without a site is looked up as
    // -1.
    const isDisabled = Array.isArray(disabledSites) && disabledSites.map(String).includes(String(siteId ?? -1));
    setSettings({
      shouldUseOutbrain: !isDisabled && enabledByOS?.[device.os] === true,
      widgetID: widgetIDByOS?.[device.os],
      appKey: appKeyByOS?.[device.os],
    });
  }, [siteId]);
  return settings;
};
