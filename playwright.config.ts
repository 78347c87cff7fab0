import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/browser-tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A busy machine can swallow a tap while a screen slides in. `npm test` shows what took a second try.
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    launchOptions: {
      executablePath: findBrowser(),
      args: ['--disable-background-networking', '--disable-component-update', '--no-default-browser-check'],
    },
  },
})
