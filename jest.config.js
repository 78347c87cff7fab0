const { transformIgnorePatterns } = require('jest-expo/android/jest-preset')

const [untransformed, ...others] = transformIgnorePatterns

/** The app's tests run as on an Android phone, those of the sample service in plain Node.js. */
module.exports = {
  // The first test that needs a package waits until it has been transformed.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/app'],
      setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/jest.setup.ts'],
      // @noble comes as ES modules only.
      transformIgnorePatterns: [untransformed.replace('(?!(', '(?!(@noble|'), ...others],
    },
    {
      displayName: 'service',
      roots: ['<rootDir>/service'],
      testEnvironment: 'node',
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
      transformIgnorePatterns: ['/node_modules/(?!@noble/|expo/)'],
    },
  ],
}
