import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { DimOverlay } from '@/components/ui/DimOverlay'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { type SharePlatform, shareSDK } from '@/core/share/shareSDK'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { type LiveLesson, toShareContent } from '@/view/shared/liveLesson'

interface LiveShareSheetProps extends OverlayProps {
  lesson: Immutable<LiveLesson>
  educationCourseId: string
}

export const liveShareTargets: { title: string; icon: number; platform: SharePlatform }[] = [
  { title: '微信好友', icon: images.share.wechat, platform: 'wechat' },
  { title: '朋友圈', icon: images.share.wechat_cycle, platform: 'wechat_cycle' },
  { title: '新浪微博', icon: images.share.sina, platform: 'sina' },
]

export function shareLesson(lesson: Immutable<LiveLesson>, educationCourseId: string, platform: SharePlatform) {
  shareSDK.setConfig({ ...toShareContent(lesson), link: `/live/lesson/${educationCourseId}` })
  shareSDK.share(platform)
}

export function LiveShareSheet({ lesson, educationCourseId, _viewNode }: LiveShareSheetProps) {
  const openCard = () => {
    page.hideView(_viewNode)
    page.go(`/live/invitation/${educationCourseId}`)
  }
  const items = [
    { title: '邀请卡', icon: images.share.card, press: openCard },
    ...liveShareTargets.map(({ platform, ...target }) => ({
      ...target,
      press: () => shareLesson(lesson, educationCourseId, platform),
    })),
  ]
  return (
    <DimOverlay style={styles.layer} _viewNode={_viewNode}>
      <View style={styles.bar}>
        {items.map(({ title, icon, press }) => (
          <TouchableOpacity key={title} style={styles.item} onPress={press}>
            <SignedImage source={icon} tintColor="#666" style={styles.icon} />
            <Text style={styles.title}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </DimOverlay>
  )
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  bar: { flexDirection: 'row', height: 115 + common.bottomSpace, backgroundColor: '#fff' },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, height: 115 },
  icon: { width: 40, height: 40 },
  title: { fontSize: 12 },
})
