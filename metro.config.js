const { getDefaultConfig } = require('expo/metro-config')

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))

module.exports = {
  ...getDefaultConfig(__dirname),
  // The settings are written into the built code, so code that was built with others must not be used again.
  cacheVersion: JSON.stringify(settings.sort()),
}
