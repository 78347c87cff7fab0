import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/browser-tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // On a busy machine a screen may take long. Who waits for something that comes loses nothing by these.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    // A tap on what never comes is told with its line, long before the test's own time is over.
    actionTimeout: 20_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    launchOptions: {
      executablePath: findBrowser(),
      // A tap on a list that still scrolls only stops it.
      args: [
        '--disable-smooth-scrolling',
        '--disable-background-networking',
        '--disable-component-update',
        '--no-default-browser-check',
      ],
    },
  },
})
