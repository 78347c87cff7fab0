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
  /** What is new. */
  desc?: string
  /** The app closes unless it is updated. */
  forceUpdate?: boolean
  /** Where the update is; the app's page in the store when absent. */
  url?: string
}

const WHAT_IS_USUAL = ['-  产品体验优化', '-  产品性能优化', '-  旧版本可能会使用不了部分功能'].join('\n')

/** Stays open when the user goes to the update: whoever comes back without it is asked again. */
export function UpdateDialog({ desc, forceUpdate = false, url, _viewNode }: UpdateDialogProps) {
  const refuse = () => (forceUpdate ? systemModule.exitApp() : page.hideView(_viewNode))
  const update = () => (url ? links.open(url) : ratePrompt.openAppstore(true))
  return (
    <View style={styles.layer}>
      <View style={styles.box}>
        <Text style={styles.title}>发现新版本</Text>
        <ScrollView style={styles.notes}>
          <Text style={styles.text}>{desc || WHAT_IS_USUAL}</Text>
        </ScrollView>
        <View style={styles.buttons}>
          <TouchableOpacity style={styles.button} onPress={refuse}>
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
