/*
 * Gives a screen header a title and a button that opens the e-publications menu. The header
 * options carry a render function, so the button's hooks run inside a component that the header
 * draws.
 */
import type { ReactNode } from 'react';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, type ScreenOptions } from '../../navigation';
import { ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { VerticalEllipsis } from '../drawings';

const STYLE = ThemeManager.defineComponent('ePublicationsKebabButton', { button: { padding: 10, marginRight: 10 } });

/**
 * Both hooks sit inside the JSX, yet they run in the same order on each drawing, as no condition
 * stands before them.
 */
const KebabButton = ({ image }: { image: ReactNode }) => (
  <TrackedTouchable
    accessibilityLabel={useTranslation('ePublications').t('Menu')}
    analyticsName={AnalyticsEvents.EPUBLICATIONS_KEBAB_OPEN}
    onPress={() => navigateTo(RouteActions.EPublicationsKebabMenu())}
    style={useStyle(STYLE).button}
  >
    {image}
  </TrackedTouchable>
);

const KebabButtonForZentora = () => <KebabButton image={<VerticalEllipsis />} />;

/** A header with the menu at its right. */
export const withMenu = (title: string): ScreenOptions => ({ title, headerRight: () => <KebabButtonForZentora /> });
