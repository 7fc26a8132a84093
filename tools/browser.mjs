// The browser that journeys, pictures and measurements use: CHROMIUM, or the one that came with the packages.
import { existsSync } from 'node:fs';
import { fail } from './processes.mjs';
import { inTurn } from './runs.mjs';

export const browserPath = async () => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  if (process.platform !== 'linux' || process.arch !== 'x64')
    fail('Set CHROMIUM to the path of a Chromium or Chrome; the one in the packages runs on Linux with x64 alone.');
  const { default: chromium } = await import('@sparticuz/chromium');
  // The first call unpacks it, and a second would take the half-written file.
  const path = await inTurn('browser', () => chromium.executablePath());
  if (!existsSync(path)) fail('The browser could not be unpacked; set CHROMIUM to the path of another.');
  return path;
};
