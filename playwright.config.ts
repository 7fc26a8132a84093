import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';

const folder = process.env.RUN_FOLDER ?? '.run';

export default defineConfig({
  testDir: 'journeys',
  outputDir: `${folder}/test-results`,
  fullyParallel: true,
  // A worker is a browser and a set of services.
  workers: Math.min(6, Math.ceil(availableParallelism() / 2)),
  // Only a failing journey waits this long; a busy machine must not make one fail.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.CHROMIUM, args: ['--disable-background-networking'] },
  },
  reporter: [['list'], ['json', { outputFile: `${folder}/journeys.json` }]],
});
