import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { ratePrompt } from '@/core/push/ratePrompt'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { links } from '@/platform/links'
import { systemModule } from '@/platform/system'

interface UpdateDialogProps extends OverlayProps {
  /** Release notes. Defaults to a general text. */
  desc?: string
  /** If true, the app closes when the user declines the update. */
  forceUpdate?: boolean
  /** Address for downloading the update. Defaults to the app's page in the store. */
  url?: string
}

const DEFAULT_RELEASE_NOTES = ['-  产品体验优化', '-  产品性能优化', '-  旧版本可能会使用不了部分功能'].join('\n')

/**
 * Offers a new version of the app. Stays open when the user accepts, so that users who return without having installed
 * the update still see it.
 */
export function UpdateDialog({ desc, forceUpdate = false, url, _viewNode }: UpdateDialogProps) {
  const decline = () => (forceUpdate ? systemModule.exitApp() : page.hideView(_viewNode))
  const update = () => (url ? links.open(url) : ratePrompt.openAppstore(true))
  return (
    <View style={styles.layer}>
      <View style={styles.box}>
        <Text style={styles.title}>发现新版本</Text>
        <ScrollView style={styles.notes}>
          <Text style={styles.text}>{desc || DEFAULT_RELEASE_NOTES}</Text>
        </ScrollView>
        <View style={styles.buttons}>
          <TouchableOpacity style={styles.button} onPress={decline}>
            <Text style={styles.label}>以后再说</Text>
          </TouchableOpacity>
          <TouchableOpacity style={styles.button} onPress={update}>
            <Text style={styles.label}>立即更新</Text>
          </TouchableOpacity>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  box: { marginHorizontal: rpx(50), padding: rpx(40), borderRadius: rpx(4), backgroundColor: '#fff' },
  title: { fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
  notes: { flexGrow: 0, maxHeight: common.size.height / 2, marginTop: rpx(24) },
  text: { fontSize: rpx(28), lineHeight: rpx(44), color: colors.blackA },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: rpx(30), marginRight: rpx(-20) },
  button: { padding: rpx(20) },
  label: { fontSize: rpx(28), fontWeight: 'bold', color: colors.orangeB },
})
