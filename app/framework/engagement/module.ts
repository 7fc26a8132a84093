/*
 * Connects the engagement actions to the service. An effect waits for its action type and, where
 * it needs the service, gets it through `withEngagementService`. Some calls only tell the service
 * something; the cached cards and the user id come back as further actions, which the reducer
 * stores. The module at the end joins these effects with the slice's reducer and marks its state
 * as persisted.
 */
import { map, switchMap } from 'rxjs';
import { adapter, effectOn, requestEffect, tellingEffect } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { DependencyOperators } from '../dependencies/container';
import { OrvoLogger } from '../logger';
import {
  EngagementActions as Actions,
  EngagemenSpecifications,
  EngagementDefinitions,
  EngagementReducer,
  EngagementSelectors,
  EngagementTypes,
} from './slice';

const logger = OrvoLogger.get('engagement.epics');
const { withEngagementService: withService } = DependencyOperators;

const EngagementEpics = {
  changeUser: tellingEffect(logger, Actions.changeUser.type, withService, (service, user) => service.changeUser(user)),
  signOut: tellingEffect(logger, Actions.signOut.type, withService, (service) => service.signOut()),
  launchContentCards: tellingEffect(logger, Actions.launchContentCards.type, withService, (service) =>
    service.launchContentCards(),
  ),
  getCachedContentCards: effectOn(logger, Actions.getCachedContentCards.type, (actions, state) =>
    actions.pipe(
      withService(state),
      switchMap(({ service }) => service.getCachedContentCards()),
      map((contentCards) => Actions.getCachedContentCardsSuccess({ contentCards })),
    ),
  ),
  logEngagementEvent: tellingEffect(logger, Actions.logCustomEvent.type, withService, (service, { event }) =>
    service.logCustomEvent(event),
  ),
  completeRegistrationFlow: adapter(logger, Actions.completeRegistrationFlow.type, () =>
    Actions.logCustomEvent({ event: { eventName: EngagementDefinitions.Event.REGISTER_COMPLETE } }),
  ),
  getUserId: requestEffect(logger, Actions.getUserId.type, withService, {
    // Null and undefined become '' first, because the specification judges a string.
    when: (state) => EngagemenSpecifications.validUserId().isSatisfiedBy(EngagementSelectors.userId(state) ?? ''),
    call: (service) => service.getUserId(),
    // Without an id there is no action, and `userId` in the state keeps the value it had.
    success: (userId) => (userId ? Actions.setUserId({ userId }) : undefined),
    // `void` makes this return undefined, as `success` does when there is no id.
    failure: ({ orvoCode, message }) =>
      void logger.debug(`${Actions.getUserId.type}, service.getUserId threw an error:`, orvoCode, message),
  }),
};

export const EngagementReduxModule = storeModule({
  epics: EngagementEpics,
  reducers: { [EngagementTypes.STATE_KEY]: EngagementReducer },
  persistedStateKeys: [EngagementTypes.STATE_KEY],
});
