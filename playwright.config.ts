import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/browser-tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Long timeouts, because screens load slowly on a busy machine. They don't slow down tests that pass.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    // Shorter than the timeout above, so that a tap on a missing element is reported with its line.
    actionTimeout: 20_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    launchOptions: {
      executablePath: findBrowser(),
      // With smooth scrolling, a list keeps moving for a while, and a tap on it would only stop it.
      args: [
        '--disable-smooth-scrolling',
        '--disable-background-networking',
        '--disable-component-update',
        '--no-default-browser-check',
      ],
    },
  },
})
