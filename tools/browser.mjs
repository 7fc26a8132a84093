// The browser that journeys, pictures and measurements use: CHROMIUM, or the one that came with the packages.
// That one runs on Linux with x64 alone; other machines use the Chrome or Chromium that they have.
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { fail } from './processes.mjs';
import { inTurn } from './runs.mjs';

const within = (folders, files) => folders.filter(Boolean).flatMap((folder) => files.map((file) => join(folder, file)));

const installedBrowser = () => {
  const { LOCALAPPDATA, PATH = '', PROGRAMFILES, 'PROGRAMFILES(X86)': PROGRAMFILES_X86 } = process.env;
  return [
    ...within(
      ['/Applications', join(homedir(), 'Applications')],
      ['Google Chrome', 'Chromium'].map((name) => `${name}.app/Contents/MacOS/${name}`),
    ),
    ...within(
      [PROGRAMFILES, PROGRAMFILES_X86, LOCALAPPDATA],
      ['Google/Chrome/Application/chrome.exe', 'Chromium/Application/chrome.exe'],
    ),
    ...within(PATH.split(delimiter), ['google-chrome', 'chromium', 'chromium-browser']),
  ].find((path) => existsSync(path));
};

export const browserPath = async () => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  if (process.platform !== 'linux' || process.arch !== 'x64')
    return installedBrowser() ?? fail('No Chrome or Chromium was found: install one, or set CHROMIUM to its path.');
  const { default: chromium } = await import('@sparticuz/chromium');
  // The first call unpacks it, and a second would take the half-written file.
  const path = await inTurn('browser', () => chromium.executablePath());
  if (!existsSync(path)) fail('The browser could not be unpacked; set CHROMIUM to the path of another.');
  return path;
};
