const { getDefaultConfig } = require('expo/metro-config')

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))

module.exports = {
  ...getDefaultConfig(__dirname),
  // Metro inlines the EXPO_PUBLIC_… environment variables into the code that it compiles. Without them in the cache
  // key, it would reuse code that contains old values.
  cacheVersion: JSON.stringify(settings.sort()),
}
