const { getDefaultConfig } = require('expo/metro-config')

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
const config = getDefaultConfig(__dirname)

// They are no part of the app. A change that comes while the sample service starts anew would leave the page without all
// later ones.
config.resolver.blockList.push(/^(?:service|build)(?:\/|$)/)

module.exports = {
  ...config,
  // The settings are written into the built code, so code that was built with others must not be used again.
  cacheVersion: JSON.stringify(settings.sort()),
}
