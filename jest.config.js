const { transformIgnorePatterns } = require('jest-expo/android/jest-preset')

// Run the tests in the same time zone everywhere, and in one without daylight saving time: otherwise tests could fail on
// some days. Shanghai had it until 1991, which allows to test it.
process.env.TZ = 'Asia/Shanghai'
// Jest sets this only if it is unset. With "production", React lacks functions that the tests need.
process.env.NODE_ENV = 'test'

const [untransformed, ...others] = transformIgnorePatterns

/** Runs the app's tests with the Android version of React Native, and the sample service's tests in plain Node.js. */
module.exports = {
  // The first test that imports a package has to wait until Babel has compiled it. Jest's default of 5 s is too short.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/app'],
      setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/jest.setup.ts'],
      // Compile the @noble packages too: they are published as ES modules only, which Jest can't load.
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
