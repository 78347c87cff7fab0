const { copyFileSync, mkdirSync, writeFileSync } = require('node:fs')
const {
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins')

/** Apps that ours hands links to. A phone denies that they exist unless the manifest names them. */
const OTHER_APPS = ['alipays', 'market', 'sinaweibo', 'taobao', 'tel', 'weixin']

const VIEW = 'android.intent.action.VIEW'

/** Serves the menu for developers alone, and a debug build asks for it itself. */
const OVERLAYS = 'android.permission.SYSTEM_ALERT_WINDOW'

/** The launcher's icon in the middle of its ground. */
const START_SCREEN = `<layer-list xmlns:android="http://schemas.android.com/apk/res/android">
  <item android:drawable="@color/iconBackground"/>
  <item android:drawable="@mipmap/ic_launcher_foreground" android:gravity="center" android:width="240dp" android:height="240dp"/>
</layer-list>
`

/** What the app keeps belongs to its phone: `allowBackup` alone doesn't keep it from moving to a new one. */
const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external']
const EXCLUDED = DOMAINS.map((domain) => `<exclude domain="${domain}" path="."/>`).join('')
const DATA_RULES = `<data-extraction-rules>
  <cloud-backup>${EXCLUDED}</cloud-backup>
  <device-transfer>${EXCLUDED}</device-transfer>
</data-extraction-rules>
`

/** Fits the generated Android project to the app. */
/** Fails when Expo's template no longer has the text: the app would start without what is put in its place. */
function replace(code, text, next) {
  if (!code.includes(text)) throw new Error(`The Android template has no ${text}`)
  return code.replace(text, next)
}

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
    manifest['uses-permission'] = manifest['uses-permission'].filter(({ $ }) => $['android:name'] !== OVERLAYS)

    const [application] = manifest.application
    // Recipes and messages hold pictures and links of sites that still do without encryption.
    application.$['android:usesCleartextTraffic'] = 'true'
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules'
    // The layout is that of an upright phone. Large screens ask for the second line, too.
    application.$['android:resizeableActivity'] = 'false'
    const upright = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'
    application.property = [{ $: { 'android:name': upright, 'android:value': 'true' } }]
    return project
  })

  withAndroidStyles(config, (project) => {
    const { style } = project.modResults.resources
    const item = (name, value, version) => ({ $: { name: `android:${name}`, 'tools:targetApi': version }, _: value })
    const theme = style.find(({ $ }) => $.name === 'AppTheme')
    // The app has light colours only: a phone's dark mode would turn its texts white.
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    theme.item.push(
      item('forceDarkAllowed', 'false', 29),
      item('windowLightStatusBar', 'true', 23),
      // From Android 15 on a text may need more room than React Native measures, and would lose its last word.
      item('useBoundsForWidth', 'false', 35),
    )
    style.find(({ $ }) => $.name === 'Theme.App.SplashScreen').item = [
      item('windowBackground', '@drawable/start_screen', 21),
      item('windowSplashScreenBackground', '@color/iconBackground', 31),
    ]
    return project
  })

  withDangerousMod(config, [
    'android',
    (project) => {
      const main = `${project.modRequest.platformProjectRoot}/app/src/main`
      copyFileSync(`${__dirname}/HttpClient.kt`, `${main}/java/HttpClient.kt`)
      copyFileSync(`${__dirname}/Headphones.kt`, `${main}/java/Headphones.kt`)
      const write = (folder, name, text) => {
        const place = `${main}/res/${folder}`
        mkdirSync(place, { recursive: true })
        writeFileSync(`${place}/${name}.xml`, text)
      }
      write('drawable', 'start_screen', START_SCREEN)
      write('xml', 'data_extraction_rules', DATA_RULES)
      return project
    },
  ])

  withMainApplication(config, (project) => {
    // The phone's own dialogs and buttons are to fit the app in dark mode, too.
    project.modResults.contents = replace(
      project.modResults.contents,
      'super.onCreate()',
      `super.onCreate()
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(com.panquo.app.HttpClient)
    com.panquo.app.Headphones.watch(this)
    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)`,
    )
    return project
  })

  return withMainActivity(config, (project) => {
    let code = project.modResults.contents
    // The name that index.ts registers the root component by.
    code = replace(code, '"main"', '"PQOApp"')
    // The splash screen stays until the app has rendered something.
    code = replace(code, 'R.style.AppTheme', 'R.style.Theme_App_SplashScreen')
    // An activity that is recreated, or started from the list of recent apps, still has the link of its first start.
    project.modResults.contents = replace(
      code,
      'super.onCreate(null)',
      `val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
    super.onCreate(null)`,
    )
    return project
  })
}
