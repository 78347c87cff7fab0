import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { deviceUtil } from '@/core/device/deviceUtil'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { Text } from '@/core/style/Text'
import { links } from '@/platform/links'
import type { BetaTesterController } from './BetaTesterController'

/** The first version of the app that can show the lesson. Older ones open the download page instead. */
const MIN_APP_VERSION = { android: '2.6.3' }

function openLesson(educationCourseId: string) {
  const video: string = `${settings.host}/live/room/${encodeURIComponent(educationCourseId)}/video`
  deviceUtil.currentVersionCompare(MIN_APP_VERSION, (difference) => {
    if (difference >= 0) page.go(video)
    else links.open(settings.downloadUrl)
  })
}

export function BetaTesterView({ educationCourseId }: PageProps<BetaTesterController>) {
  return (
    <View style={styles.page}>
      <NavBar title="Panquo" left={{ type: 'back' }} />
      <View style={styles.content}>
        <ScaleImage image={settings.shareLogo} width={75} scale={1} />
        <Text style={styles.title}>Panquobeta版</Text>
        <Text style={styles.grey}>安卓手机测试下载Panquobeta版</Text>
        {educationCourseId && (
          <FilledButton title="立即下载" style={styles.button} onPress={() => openLesson(educationCourseId)} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  title: { fontSize: 18, fontWeight: 'bold' },
  grey: { color: '#999' },
  button: { width: 160, borderRadius: 20 },
})
