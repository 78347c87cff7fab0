import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/browser-tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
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
