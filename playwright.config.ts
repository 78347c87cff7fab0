import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/browser-tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // There a screen may take long. Who waits for something that comes loses nothing by these.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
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
