import { dispatch, getState } from '../access';
import { connectionChanged } from './slice';

let lastAnswer: boolean | undefined;

/** Passes on what the device says of its connection. The same answer again leaves the debug panel's switch as it is. */
export const reportConnection = (answer: boolean) => {
  const held = answer === lastAnswer ? getState().network.isConnected : undefined;
  lastAnswer = answer;
  dispatch(connectionChanged(held ?? answer));
};
