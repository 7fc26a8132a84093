import { TrackingPixel } from '../../analytics/ui';
import { type ConfigDocument, useConfig } from '../../core/config';

type StepOf<Key> = Key extends `subscription${infer Step}Activity` ? Step : never;
export type PixelStep = StepOf<keyof ConfigDocument['trackingPixels']>;

/** The ad server's two pixels of a step. Some plans have none. */
export const StepPixels = ({ step }: { step?: PixelStep }) => {
  const { trackingPixels } = useConfig();
  if (!step) return null;
  return (
    <>
      <TrackingPixel url={trackingPixels?.[`subscription${step}Activity`]} />
      <TrackingPixel url={trackingPixels?.[`subscription${step}Audience`]} />
    </>
  );
};
