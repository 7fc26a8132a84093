import type { FastifyInstance } from 'fastify';
import { accountRoutes } from '../billing/subscription';
import { environmentsOf, type Twin, type World } from '../twin';
import { newsletterRoutes } from './newsletters';
import { profileRoutes } from './profileRoutes';
import { savedRoutes } from './saved';

/** Everything that the group keeps about a reader. Accounts and payments live on the same service. */
export const profile: Twin = {
  name: 'profile',
  at: environmentsOf('profile'),
  routes(app: FastifyInstance, world: World) {
    profileRoutes(app, world);
    savedRoutes(app, world);
    newsletterRoutes(app, world);
    accountRoutes(app, world);
  },
};
