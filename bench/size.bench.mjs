// The compressed script before the splash and before the first card, beside an empty page made by the same tools.
import { kilobytesOf, scriptsOf } from '../tools/pieces.mjs';
import { exportFolder } from '../tools/stack.mjs';
import { report } from './browser.mjs';
import { exportEmptyPage } from './emptyPage.mjs';

const { splash, card, later } = scriptsOf(exportFolder());
const note = `an empty page ${kilobytesOf(scriptsOf(await exportEmptyPage()).splash)} KB`;
report('script before the splash', kilobytesOf(splash), { unit: 'KB', atMost: 650, note });
report('script before the first card', kilobytesOf(card), { unit: 'KB', atMost: 800 });
report('script after it, all pieces', kilobytesOf(later), { unit: 'KB' });
