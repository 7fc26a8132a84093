// What the screens' own hooks are made of.
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type Action, dispatch, getState, type RootState } from '../../../core';
import { closeRoute } from '../../../navigation';
import { AuthActionStatus, AuthActions, type FlowRecord } from '../../auth';
import { useOrvoSelector } from '../../hooks';

const dispatchAll = (actions: Action[]) => {
  for (const action of actions) dispatch(action);
};

/** Makes a hook that dispatches these whenever its screen gains the focus. */
export const onEveryFocus = (...creators: (() => Action)[]) => {
  const prepare = () => dispatchAll(creators.map((create) => create()));
  return () => useFocusEffect(prepare);
};

/** A text among the route's parameters, or the empty one. */
export const useParam = (name: 'email' | 'emailAddress' | 'mobileNumber') =>
  (useRoute().params as Record<string, string | undefined> | undefined)?.[name] ?? '';

/** A field's text. Its first change logs the event. */
export const useTyped = (interacted: () => Action, initial = '') => {
  const [text, setText] = useState(initial);
  const isEdited = useRef(false);
  const change = (typed: string) => {
    if (!isEdited.current) dispatch(interacted());
    isEdited.current = true;
    setText(typed);
  };
  return [text, change] as const;
};

/** Like `useTyped`, and checks the password at each change: `PasswordValidationHint` shows which rules it keeps. */
export const useNewPassword = (interacted: () => Action) => {
  const [password, setPassword] = useTyped(interacted);
  const change = (typed: string) => {
    setPassword(typed);
    dispatch(AuthActions.validatePassword({ password: typed }));
  };
  return [password, change] as const;
};

/** Closes this screen and no other, wherever it stands by then, and gives the actions that follow: an `onSuccess`. */
export const useClose = () => {
  const { name } = useRoute();
  return (...next: Action[]) => {
    closeRoute(name);
    return next;
  };
};

/** Logs, closes the screen and asks for the next. A second press, while the screen leaves, does none of it. */
export const useGoOn = () => {
  const navigation = useNavigation();
  const close = useClose();
  return (next?: Action, logged?: Action) => {
    if (!navigation.isFocused()) return;
    if (logged) dispatch(logged);
    dispatchAll(next ? close(next) : close());
  };
};

type FlowSelector = (state: RootState) => FlowRecord;

const isBusy = ({ status }: FlowRecord) => status === AuthActionStatus.Busy;

export const useFlow = (flow: FlowSelector) => {
  const record = useOrvoSelector(flow);
  return { isBusy: isBusy(record), errorMessage: record.errorMessage };
};

/** Dispatches a request, unless one of these flows is under way or the screen is leaving. */
export const useSend = (...flows: FlowSelector[]) => {
  const navigation = useNavigation();
  return (...actions: Action[]) => {
    if (navigation.isFocused() && !flows.some((flow) => isBusy(flow(getState())))) dispatchAll(actions);
  };
};
