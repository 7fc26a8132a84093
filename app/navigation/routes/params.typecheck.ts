// Never run: the type check reads it, and fails when one of these slips starts to compile.
import { map, type Observable } from 'rxjs';
import type { Action } from '../../core/types';
import { route } from '../actions';
import { ofRoute } from '../NavigationHelpers';
import { RouteNames } from '../routeNames';
import type { ScreenProps } from '../stacks/screens';
import { title } from '../stacks/titles';
import * as RouteActions from '.';

export const screen = ({ route }: ScreenProps<typeof RouteActions.WebBrowser>) => [
  route.params.url satisfies string,
  // @ts-expect-error a renamed parameter
  route.params.address,
  // @ts-expect-error a parameter that may be missing
  route.params.pageTitle satisfies string,
];

export const innerScreen = ({ route }: ScreenProps<typeof RouteActions.WeatherLocation>) => [
  route.params.location,
  // @ts-expect-error the holder's parameter
  route.params.excludeFromTracking,
];

export const stepOfFlow = ({ route }: ScreenProps<typeof RouteActions.Subscribe>) => [
  route.params.promoCode,
  // @ts-expect-error a renamed parameter
  route.params.code,
];

export const effect = (actions: Observable<Action>) =>
  actions.pipe(
    ofRoute(RouteNames.ExpertView),
    map(({ payload }) => [
      payload.data.expertPermatitle satisfies string,
      // @ts-expect-error a renamed parameter
      payload.data.permatitle,
    ]),
  );

// @ts-expect-error a renamed parameter, at the caller's
export const request = () => RouteActions.ArticleTabs({ articles: [], index: 0 });

// @ts-expect-error a mistyped claim
export const forSubscribers = route(RouteNames.Games, null, { requiredClaims: ['zq_subscibed'] });

// @ts-expect-error a mistyped page title
export const pageTitle = title('My Newsleters');
