const { withAndroidManifest, withAndroidStyles, withMainActivity } = require('expo/config-plugins')

/** Apps that ours hands links to. A phone denies that they exist unless the manifest names them. */
const OTHER_APPS = ['market', 'sinaweibo', 'taobao']

const VIEW = 'android.intent.action.VIEW'

/** Fits the generated Android project to the app. */
module.exports = (config) => {
  const site = process.env.EXPO_PUBLIC_HOST
  if (site) {
    // The phone opens links to the web site in the app once the site names the app in /.well-known/assetlinks.json.
    const { protocol, hostname } = new URL(site)
    const data = { scheme: protocol.slice(0, -1), host: hostname }
    config.android.intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  }

  withAndroidManifest(config, (project) => {
    const intent = OTHER_APPS.map((scheme) => ({
      action: [{ $: { 'android:name': VIEW } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    const { manifest } = project.modResults
    manifest.queries.push({ intent })
    // Recipes and messages hold pictures and links of sites that still do without encryption.
    manifest.application[0].$['android:usesCleartextTraffic'] = 'true'
    return project
  })

  withAndroidStyles(config, (project) => {
    // The app has light colours only: a phone's dark mode would turn its texts white.
    const theme = project.modResults.resources.style.find(({ $ }) => $.name === 'AppTheme')
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return project
  })

  return withMainActivity(config, (project) => {
    // The name that index.ts registers the root component by.
    project.modResults.contents = project.modResults.contents.replace('"main"', '"PQOApp"')
    return project
  })
}
