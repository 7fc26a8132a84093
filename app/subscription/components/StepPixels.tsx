import { TrackingPixel } from '../../analytics/ui';
import { type ConfigDocument, useConfig } from '../../core/config';

type StepOf<Key> = Key extends `subscription${infer Step}Activity` ? Step : never;
export type PixelStep = StepOf<keyof ConfigDocument['trackingPixels']>;

/** The ad server's two pixels of a step. Without a step their addresses are empty. */
export const StepPixels = ({ step }: { step?: PixelStep }) => {
  const { trackingPixels } = useConfig();
  return (
    <>
      <TrackingPixel url={step ? trackingPixels?.[`subscription${step}Activity`] : ''} />
      <TrackingPixel url={step ? trackingPixels?.[`subscription${step}Audience`] : ''} />
    </>
  );
};
