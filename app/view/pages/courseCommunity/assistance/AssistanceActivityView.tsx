import { Pressable, StyleSheet, View } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { AssistanceActivityController } from './AssistanceActivityController'
import { PulsingButton } from './PulsingButton'

export function AssistanceActivityView({
  data: activity,
  notice,
  friends,
  missingFriendCount,
  action,
}: PageProps<AssistanceActivityController>) {
  return (
    <View style={styles.page}>
      <NavBar title="Panquo学堂" left={{ type: 'back' }} />
      <PageScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <ScaleImage image={pictures.assistancePoster} width={rpx(750)} scale={950 / 750}>
          <Text style={styles.heading}>好友助力 免费上课</Text>
          {notice ? (
            <Pressable style={styles.notice} onPress={() => page.showView(<HtmlNoticeDialog html={notice} />)}>
              <Text style={styles.noticeText}>活动规则</Text>
            </Pressable>
          ) : null}
          <ScaleImage image={activity.get('courseImage')} width={rpx(320)} scale={0.56} style={styles.cover} />
          <Text numberOfLines={1} style={styles.title}>
            {activity.get('courseTitle')}
          </Text>
          <RoundImage
            image={activity.get('masterClient').get('clientImage')}
            width={AVATAR_SIZE}
            style={styles.owner}
          />
          {friends.map((friend, index) => (
            <RoundImage
              key={index}
              image={friend.get('clientImage')}
              width={AVATAR_SIZE}
              style={[styles.friend, { left: rpx(205 + 130 * index) }]}
            />
          ))}
          <Text style={styles.progress}>
            {missingFriendCount ? `还差${missingFriendCount}人即可领取` : '课程领取成功'}
          </Text>
          <PulsingButton
            title={missingFriendCount ? '邀请好友支持我' : '去上课'}
            onPress={() => action(missingFriendCount ? 'share' : 'openCourse')}
            style={styles.button}
          />
        </ScaleImage>
      </PageScrollView>
    </View>
  )
}

const AVATAR_SIZE = rpx(90)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FA8B2F' },
  heading: {
    position: 'absolute',
    top: rpx(32),
    width: '100%',
    fontSize: rpx(48),
    lineHeight: rpx(60),
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#fff',
  },
  notice: {
    position: 'absolute',
    top: rpx(104),
    right: rpx(30),
    width: rpx(158),
    height: rpx(48),
    borderRadius: rpx(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  noticeText: { fontSize: rpx(26), color: '#fff' },
  cover: { position: 'absolute', left: rpx(215), top: rpx(201), borderRadius: rpx(8) },
  title: {
    position: 'absolute',
    left: rpx(167),
    top: rpx(394),
    width: rpx(416),
    fontSize: rpx(30),
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#AE622F',
  },
  owner: { position: 'absolute', left: rpx(330), top: rpx(457) },
  friend: { position: 'absolute', top: rpx(593) },
  progress: {
    position: 'absolute',
    top: rpx(714),
    width: '100%',
    fontSize: rpx(28),
    textAlign: 'center',
    color: '#fff',
  },
  button: { position: 'absolute', left: rpx(87), top: rpx(775) },
})
