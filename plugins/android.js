const { copyFileSync, mkdirSync, writeFileSync } = require('node:fs')
const {
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins')

/**
 * URL schemes of other apps that this app opens. Android only reveals whether these apps are installed if the manifest
 * lists their schemes.
 */
const OTHER_APP_SCHEMES = ['alipays', 'market', 'sinaweibo', 'taobao', 'tel', 'weixin']

const VIEW_ACTION = 'android.intent.action.VIEW'

/**
 * The permission to draw over other apps, which is removed from the manifest. Only React Native's developer menu needs
 * it, and debug builds add it themselves.
 */
const OVERLAY_PERMISSION = 'android.permission.SYSTEM_ALERT_WINDOW'

/** The splash screen: the launcher icon in the center, on its background color. */
const SPLASH_SCREEN = `<layer-list xmlns:android="http://schemas.android.com/apk/res/android">
  <item android:drawable="@color/iconBackground"/>
  <item android:drawable="@mipmap/ic_launcher_foreground" android:gravity="center" android:width="240dp" android:height="240dp"/>
</layer-list>
`

const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external']
const EXCLUDED = DOMAINS.map((domain) => `<exclude domain="${domain}" path="."/>`).join('')
/**
 * Rules that exclude all of the app's data from cloud backups and from transfers to a new phone. `allowBackup` alone
 * doesn't prevent transfers.
 */
const DATA_EXTRACTION_RULES = `<data-extraction-rules>
  <cloud-backup>${EXCLUDED}</cloud-backup>
  <device-transfer>${EXCLUDED}</device-transfer>
</data-extraction-rules>
`

/** Like `String.replace`, but throws if Expo's template no longer contains the text. */
function replace(code, text, replacement) {
  if (!code.includes(text)) throw new Error(`The Android template doesn't contain ${text}`)
  return code.replace(text, replacement)
}

/** Expo config plugin that adapts the generated Android project to this app. */
module.exports = (config) => {
  const site = process.env.EXPO_PUBLIC_HOST
  if (site) {
    // Open links to the website in the app. This works once the website lists the app in /.well-known/assetlinks.json.
    const { protocol, hostname } = new URL(site)
    const data = { scheme: protocol.slice(0, -1), host: hostname }
    config.android.intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  }

  withAndroidManifest(config, (project) => {
    const intent = OTHER_APP_SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': VIEW_ACTION } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    const { manifest } = project.modResults
    manifest.queries.push({ intent })
    manifest['uses-permission'] = manifest['uses-permission'].filter(
      ({ $ }) => $['android:name'] !== OVERLAY_PERMISSION,
    )

    const [application] = manifest.application
    // Allow plain HTTP: recipes and messages contain pictures and links from websites without HTTPS.
    application.$['android:usesCleartextTraffic'] = 'true'
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules'
    // The layout is made for phones in portrait orientation. Large screens ignore `resizeableActivity` unless the
    // property below is set, too.
    application.$['android:resizeableActivity'] = 'false'
    const upright = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'
    application.property = [{ $: { 'android:name': upright, 'android:value': 'true' } }]
    return project
  })

  withAndroidStyles(config, (project) => {
    const { style } = project.modResults.resources
    const item = (name, value, version) => ({ $: { name: `android:${name}`, 'tools:targetApi': version }, _: value })
    const theme = style.find(({ $ }) => $.name === 'AppTheme')
    // The app has only light colors. With the default theme, its text would turn white in the phone's dark mode.
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    theme.item.push(
      item('forceDarkAllowed', 'false', 29),
      item('windowLightStatusBar', 'true', 23),
      // From Android 15 on, text may be wider than React Native measures, and would lose its last word.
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
      write('drawable', 'start_screen', SPLASH_SCREEN)
      write('xml', 'data_extraction_rules', DATA_EXTRACTION_RULES)
      return project
    },
  ])

  withMainApplication(config, (project) => {
    // Keep the system's dialogs and buttons light in dark mode, too, like the rest of the app.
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
    // The name under which index.ts registers the root component.
    code = replace(code, '"main"', '"PQOApp"')
    // Keep the splash screen's theme, so that the splash screen stays visible until the app has rendered.
    code = replace(code, 'R.style.AppTheme', 'R.style.Theme_App_SplashScreen')
    // Remove the deep link when Android recreates the activity or reopens it from the list of recent apps. The intent
    // is then still that of the first start, and its link would open again.
    // Start in portrait. If Android has closed the app during a full-screen video, it would otherwise stay in landscape.
    project.modResults.contents = replace(
      code,
      'super.onCreate(null)',
      `val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
    requestedOrientation = android.content.pm.ActivityInfo.SCREEN_ORIENTATION_PORTRAIT
    super.onCreate(null)`,
    )
    return project
  })
}
