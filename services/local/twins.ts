import { subscriptions } from './billing/subscription';
import { configuration } from './configuration';
import { content } from './content';
import { identity } from './readers/identity';
import { profile } from './readers/profile';
import { site } from './site/site';
import type { Twin } from './twin';

/** In the order of their ports: add new ones at the end, or addresses move. */
export const twins: Twin[] = [content, identity, profile, subscriptions, configuration, site];
