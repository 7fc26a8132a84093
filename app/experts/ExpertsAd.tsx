import { memo, useMemo } from 'react';
import { AdManager } from '../analytics';
import { ComponentAd } from '../analytics/ui';
import { useSelector } from '../core';

/** The advert settings, any of which may be missing. A view that reads them is drawn again when they change. */
export const useAdConfig = () => useSelector(() => AdManager.config);

// Elsewhere a banner reaches over the padding of its list. These lists have none.
const slot = { marginHorizontal: 0, marginTop: 0, marginBottom: 8 };

/** The banner above the experts, or above one expert's questions. */
export const ExpertsAd = memo(({ withoutSize }: { withoutSize?: string }) => {
  const { experts, streamAdSizes } = useAdConfig();
  const sizes = useMemo(() => streamAdSizes?.filter((size) => size !== withoutSize), [streamAdSizes, withoutSize]);
  if (!experts || !sizes) return null;
  return (
    <ComponentAd
      adUnit={AdManager.resolveAdZone(experts.adZone)}
      adZone={experts.adZone}
      containerCustomStyles={slot}
      contentUrl={experts.contentUrl}
      name={experts.name}
      section={experts.section ?? ''}
      sizes={sizes}
    />
  );
});
