// The entry of the later piece: every view but home's. `require` keeps a file in this piece and runs it only then.
import type { Screens } from '../../app/navigation';
import { compileSheets } from './page.web';

const steps = [
  () => require('react-native-reanimated'),
  () => require('../screens/zoom'),
  () => require('../screens/dialogs'),
  () => require('../screens/tabs'),
  () => require('../screens/pages'),
  () => require('../screens'),
  compileSheets,
];

/** List by list, so that the reader can scroll in between. */
export const evaluate = async (): Promise<Screens> => {
  for (const step of steps) {
    step();
    await new Promise((resolve) => setTimeout(resolve));
  }
  return (require('../screens') as typeof import('../screens')).screens;
};

export const lookPages = () => (require('../look/pages') as typeof import('../look/pages')).lookPages;
