import { useSelector } from '../../core';
import { getCurrentSite } from '../../core/config';

/** Whether free articles are marked instead of locked ones. A site's own word wins over the configuration's. */
export const useIsSubscribeInverted = () =>
  useSelector((state) =>
    Boolean(getCurrentSite(state)?.isSubscribeInverted ?? state.config.switches?.isSubscribeInverted),
  );
