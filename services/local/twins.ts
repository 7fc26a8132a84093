import { subscriptions } from './billing/subscription';
import { comments } from './comments/comments';
import { configuration } from './configuration';
import { content } from './content/content';
import { desk } from './desk/desk';
import { editions } from './editions/editions';
import { ads } from './outside/ads';
import { push } from './outside/push';
import { recommendations } from './outside/recommendations';
import { recorder } from './outside/recorder';
import { remoteConfig } from './outside/remoteConfig';
import { payments } from './payments/payments';
import { specialProjects } from './publicData/elections';
import { markets } from './publicData/markets';
import { traffic } from './publicData/traffic';
import { weather } from './publicData/weather';
import { identity } from './readers/identity';
import { profile } from './readers/profile';
import { site } from './site/site';
import { sport } from './sport/sport';
import type { Twin } from './twin';

/** In the order of their ports: add new ones at the end, or addresses move. */
export const twins: Twin[] = [
  content,
  identity,
  profile,
  subscriptions,
  configuration,
  site,
  weather,
  traffic,
  sport,
  markets,
  specialProjects,
  remoteConfig,
  recorder,
  ads,
  push,
  recommendations,
  editions,
  desk,
  payments,
  comments,
];
