import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { ExpertBadge } from '@/components/content/ExpertBadge'
import { FollowButton } from '@/components/content/FollowButton'
import { ImageButton } from '@/components/ui/ImageButton'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { withQuery } from '@/core/router/url'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { RemindCount } from '@/view/shared/remindModel'
import type { ClientHeader } from './clientTypes'

interface ClientProfileProps {
  client: Immutable<ClientHeader>
  /** Unread counts, which are shown as dots. Only set on the logged-in user's own profile. */
  unreadCounts?: Immutable<RemindCount>
  /** Follows or unfollows the user. */
  follow(): void
}

/** The top of a profile page: the user's picture, name, level and follower counts. */
export function ClientProfile({ client, unreadCounts, follow }: ClientProfileProps) {
  const clientId = client.get('clientId')
  const isOwn = Boolean(unreadCounts)
  const image = client.get('image')
  const hasNewFollowers = unreadCounts && unreadCounts.get('followNum') > 0
  const follows = withQuery(`/remind/follow/${clientId}`, { isRemindInfo: hasNewFollowers || undefined })
  return (
    <View style={styles.profile}>
      <View style={styles.row}>
        <Pressable
          accessibilityLabel="查看头像"
          style={styles.ring}
          onPress={() => image && dialog.previewImage([{ url: image }], 0)}
        >
          <RoundImage image={image} width={rpx(124)} />
        </Pressable>
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {client.get('name')}
          </Text>
          <View style={styles.marks}>
            <Pressable disabled={!isOwn} style={styles.level} onPress={() => page.go('level')}>
              <Text style={styles.levelText}>Lv.{client.get('nowLevel')}</Text>
            </Pressable>
            <ExpertBadge isMaster={client.get('isMaster')} />
          </View>
        </View>
        {isOwn ? (
          <ImageButton
            label="个人设置"
            source={images.client.accessory}
            imageProps={{ style: styles.arrow, contentFit: 'contain' }}
            style={styles.edit}
            onPress={() => page.go('account/profile')}
          />
        ) : (
          <FollowButton type="solid" clientId={clientId} isFollow={client.get('isFollow')} onPress={follow} />
        )}
      </View>
      <View style={styles.row}>
        <CountLink label="关注" number={client.get('followNum')} onPress={() => page.go(follows)} />
        <CountLink
          label="粉丝"
          number={client.get('followedNum')}
          unreadCount={unreadCounts?.get('followNum')}
          onPress={() => page.go(withQuery(follows, { isWedFollow: true }))}
        />
        <CountLink
          label="Mulbo"
          number={client.get('totalPoint')}
          unreadCount={unreadCounts?.get('pointNum')}
          onPress={() => page.go(isOwn ? 'checkCoins' : '/notice/10092')}
        />
      </View>
      <Text numberOfLines={2} style={styles.sign}>
        {client.get('sign') || '这个人很懒~什么都没留下~'}
      </Text>
      {isOwn && (
        <View style={styles.row}>
          <IconLink label="我的收藏" icon={pictures.ownCollectIcon} onPress={() => page.go(`/collect/${clientId}`)} />
          <IconLink label="我的课程" icon={pictures.ownCourseIcon} onPress={() => page.go('live/client/course')} />
          <IconLink label="浏览历史" icon={pictures.ownHistoryIcon} onPress={() => page.go('/history/')} />
          <IconLink label="签到任务" icon={pictures.ownSignIcon} onPress={() => page.go('signinWheel')} />
        </View>
      )}
    </View>
  )
}

interface CountLinkProps {
  label: string
  /** The server may leave it out if it's 0. */
  number?: number
  /** Number of new items. If it isn't 0, a dot is shown next to `number`. */
  unreadCount?: number
  onPress(): void
}

const CountLink = ({ label, number = 0, unreadCount, onPress }: CountLinkProps) => (
  <Pressable accessibilityRole="link" style={styles.count} onPress={onPress}>
    <View>
      <Text style={styles.number}>{number}</Text>
      <Badge number={unreadCount} numberHidden style={styles.dot} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
)

const IconLink = ({ label, icon, onPress }: { label: string; icon: number; onPress(): void }) => (
  <Pressable accessibilityRole="link" style={styles.entry} onPress={onPress}>
    <Image source={icon} style={styles.entryIcon} />
    <Text style={styles.entryLabel}>{label}</Text>
  </Pressable>
)

const AVATAR_RING_SIZE = rpx(130)
const UNREAD_DOT_SIZE = rpx(14)

const styles = StyleSheet.create({
  profile: { marginBottom: rpx(20), backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: rpx(30), paddingTop: rpx(30) },
  ring: {
    width: AVATAR_RING_SIZE,
    height: AVATAR_RING_SIZE,
    borderRadius: AVATAR_RING_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grayA,
  },
  names: { flex: 1, gap: rpx(12), marginHorizontal: rpx(24) },
  name: { fontSize: rpx(36), lineHeight: rpx(50), fontWeight: 'bold', color: colors.black31 },
  marks: { flexDirection: 'row', alignItems: 'center', gap: rpx(16) },
  level: {
    paddingHorizontal: rpx(18),
    borderRadius: rpx(18),
    backgroundColor: colors.golden,
  },
  levelText: { fontSize: rpx(22), lineHeight: rpx(36), fontWeight: 'bold', color: '#fff' },
  edit: { padding: rpx(20), marginRight: -rpx(20) },
  arrow: { width: rpx(32), height: rpx(32) },
  count: { flex: 1, alignItems: 'center' },
  number: { fontSize: rpx(36), lineHeight: rpx(50), fontWeight: 'bold', color: colors.black31 },
  dot: {
    top: rpx(4),
    right: -rpx(20),
    width: UNREAD_DOT_SIZE,
    height: UNREAD_DOT_SIZE,
    borderRadius: UNREAD_DOT_SIZE / 2,
    backgroundColor: colors.golden,
  },
  label: { fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
  sign: { margin: rpx(30), fontSize: rpx(26), lineHeight: rpx(38), color: colors.blackA },
  entry: { flex: 1, alignItems: 'center', paddingBottom: rpx(30) },
  entryIcon: { width: rpx(52), height: rpx(52) },
  entryLabel: { marginTop: rpx(12), fontSize: rpx(24), lineHeight: rpx(34), color: colors.blackA },
})
