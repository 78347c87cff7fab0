import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { type SharePlatform, shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { EntryPageProps } from './entryPageProps'

const buttons: { title: string; platform: SharePlatform }[] = [
  { title: '分享好友', platform: 'wechat' },
  { title: '分享朋友圈', platform: 'wechat_cycle' },
]

/** Page with a poster that users share to ask their friends for votes. */
export function FriendVotePosterPage({ entry, setShare }: EntryPageProps) {
  const isPlain = entry.get('activityAwardType') === Kind.FRIEND_ASSIST
  const share = (platform: SharePlatform) => {
    setShare()
    shareSDK.share(platform)
  }
  return (
    <View style={[styles.page, !isPlain && styles.yellow]}>
      <NavBar title="助力有奖" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={[styles.content, !isPlain && styles.pinned]}>
        <ScaleImage image={entry.get('tip')} width={common.size.width} />
        <View style={styles.buttons}>
          {buttons.map(({ title, platform }) => (
            <TouchableOpacity key={platform} style={styles.button} onPress={() => share(platform)}>
              <Text style={styles.title}>{title}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgb(255,245,214)' },
  yellow: { backgroundColor: '#fbd559' },
  content: { gap: rpx(30), paddingBottom: rpx(30) },
  pinned: { flexGrow: 1, justifyContent: 'space-between', gap: rpx(100) },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rpx(300),
    height: rpx(90),
    borderRadius: rpx(45),
    backgroundColor: colors.orangeA,
  },
  title: { fontSize: rpx(32), fontWeight: 'bold', color: '#fff' },
})
