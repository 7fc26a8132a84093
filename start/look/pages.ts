/*
 * Maps names to the pages that can stand in place of the app. A name is what follows "?look=" in
 * the address; it is compared exactly, and an unknown one throws an error.
 */
import type { ComponentType } from 'react';
import { BareListBench } from './BareListBench';
import { CardsBench } from './CardsBench';
import { Catalogue } from './Catalogue';
import { ChecksBench } from './ChecksBench';
import { ControlsBench } from './ControlsBench';
import { HtmlBench } from './HtmlBench';
import { LiveBench } from './LiveBench';
import { StoreBench } from './StoreBench';

export const lookPages: Record<string, ComponentType> = {
  controls: Catalogue,
  'bench-controls': ControlsBench,
  'bench-cards': CardsBench,
  'bench-html': HtmlBench,
  'bench-checks': ChecksBench,
  'bench-bare-list': BareListBench,
  'bench-live': LiveBench,
  'bench-store': StoreBench,
};
