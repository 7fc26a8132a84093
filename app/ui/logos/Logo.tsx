/*
 * Draws a logo at a wanted height and works out the width that keeps its proportions, up to an
 * optional limit.
 */
import { type ComponentType, useMemo } from 'react';
import type { LogoProps } from './drawing';
import { ZentoraLogo, ZentoraLogoWhite } from './zentora';

type LogoDrawing = ComponentType<LogoProps> & { size?: { width: number; height: number } };

/**
 * At height 24 and ratio 6 the width is 144, or 120 with that limit. A limit of 0 counts as none.
 */
export const calculateWidth = (height: number, ratio: number, maxWidth?: number) =>
  maxWidth ? Math.min(height * ratio, maxWidth) : height * ratio;

/** The width at which a drawing keeps its proportions; nothing for one that declares no size. */
export const useRatioWidth = (logo?: LogoDrawing, maxWidth?: number, height?: number) =>
  useMemo(() => {
    const { width: ownWidth, height: ownHeight } = logo?.size ?? {};
    // A height of 0 or a missing size gives undefined, which also avoids a division by zero.
    return height && ownWidth && ownHeight ? calculateWidth(height, ownWidth / ownHeight, maxWidth) : undefined;
  }, [logo, maxWidth, height]);

interface SizeProps {
  height?: number;
  maxWidth?: number;
}

export const Logo = ({ InternalLogo, height, maxWidth }: SizeProps & { InternalLogo?: LogoDrawing }) => {
  const width = useRatioWidth(InternalLogo, maxWidth, height);
  // Unknown measures are left out rather than passed as undefined or 0, so the drawing gets only
  // real ones.
  return InternalLogo ? <InternalLogo {...(width && { width })} {...(height && { height })} /> : null;
};

export const ZentoraProductLogo = ({ light, ...size }: SizeProps & { light?: boolean }) => (
  <Logo InternalLogo={light ? ZentoraLogoWhite : ZentoraLogo} {...size} />
);
