import type { List } from 'immutable'
import { Pressable, StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { ExpertBadge } from '@/components/content/ExpertBadge'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { FollowButton } from '@/components/content/FollowButton'
import { LikeRewardBar } from '@/components/content/LikeRewardCommentBar'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { FeedAd } from './FeedAd'
import type { AdLink, PostItem } from './recommendMasterModel'

interface WaterfallCellProps extends ListCellProps<Immutable<PostItem>, FeedCellActions> {
  ads: List<Immutable<AdLink>>
}

const CARDS_PER_AD = 5
const SMALL_CARD_STYLE_CODE = 1

/** A post as a card. Below every fifth card there is an ad. */
export function WaterfallCell({ data, index, action, ads }: WaterfallCellProps) {
  const key = data.get('key')
  const visitorState = data.get('visitClient')
  const adNumber = (index + 1) / CARDS_PER_AD
  const ad = Number.isInteger(adNumber) ? ads.get(adNumber - 1) : undefined
  return (
    <>
      <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
        {data.get('style') === SMALL_CARD_STYLE_CODE ? (
          <SmallCardContent data={data} />
        ) : (
          <LargeCardContent data={data} follow={() => action.follow(key)} />
        )}
        <LikeRewardBar
          likeNum={data.get('likeNum')}
          rewardNum={data.get('rewardNum')}
          isLike={Boolean(visitorState?.get('likeNum'))}
          hasRewarded={Boolean(visitorState?.get('rewardNum'))}
          likeOnPress={() => action.like(key)}
          rewardOnPress={() => action.reward(key)}
          style={styles.bar}
        />
      </Pressable>
      {ad?.get('item') && <FeedAd ad={ad} />}
    </>
  )
}

interface CardContentProps {
  data: Immutable<PostItem>
}

function LargeCardContent({ data, follow }: CardContentProps & { follow(): void }) {
  const title = data.get('title')
  const summary = data.get('coverSummary')
  return (
    <>
      <ScaleImage image={data.get('coverImage')} width={rpx(678)} scale={400 / 678} />
      <View style={styles.words}>
        {summary ? (
          <Text numberOfLines={2} style={styles.text}>
            <Text style={styles.bold}>{title}</Text>
            {`  ${summary}`}
          </Text>
        ) : (
          <Text numberOfLines={1} style={[styles.titleAlone, styles.bold]}>
            {title}
          </Text>
        )}
        <AuthorRow data={data}>
          <FollowButton
            clientId={data.get('clientId')}
            isFollow={data.get('visitClient')?.get('isFollow')}
            onPress={follow}
            style={styles.follow}
          />
        </AuthorRow>
      </View>
    </>
  )
}

const SmallCardContent = ({ data }: CardContentProps) => (
  <View style={styles.small}>
    <ScaleImage image={data.get('coverImage')} width={rpx(260)} scale={200 / 260} style={styles.smallCover} />
    <View style={styles.smallWords}>
      <Text numberOfLines={2} style={styles.text}>
        {data.get('title')}
      </Text>
      <AuthorRow data={data} />
    </View>
  </View>
)

const AuthorRow = ({ data, children }: CardContentProps & { children?: React.ReactNode }) => {
  const name = data.get('clientName') ?? ''
  return (
    <View style={styles.author}>
      <Avatar clientId={data.get('clientId') ?? 0} name={name} image={data.get('clientImage')} width={rpx(54)} />
      <Text numberOfLines={1} style={[styles.name, !children && styles.grey]}>
        {name}
      </Text>
      <ExpertBadge isMaster={data.get('isMaster')} />
      <View style={styles.end}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: rpx(36),
    marginVertical: rpx(18),
    borderRadius: 4,
    backgroundColor: '#fff',
    overflow: 'hidden',
    ...common.shadowStyle,
  },
  words: { paddingHorizontal: rpx(24), paddingTop: rpx(20) },
  text: { fontSize: rpx(30), lineHeight: rpx(42), color: colors.black31 },
  bold: { fontWeight: 'bold' },
  titleAlone: { fontSize: rpx(36), lineHeight: rpx(48), color: colors.black31 },
  small: { flexDirection: 'row', gap: rpx(24), padding: rpx(24), paddingBottom: 0 },
  smallCover: { borderRadius: 4 },
  smallWords: { flex: 1, justifyContent: 'space-between' },
  author: { minHeight: 30, marginTop: rpx(16), flexDirection: 'row', alignItems: 'center', gap: rpx(14) },
  name: { flexShrink: 1, fontSize: rpx(26), color: colors.black31 },
  grey: { color: '#999' },
  end: { flexGrow: 1, alignItems: 'flex-end' },
  follow: { width: rpx(108), height: rpx(54), borderRadius: 4 },
  bar: { marginTop: rpx(24), marginHorizontal: rpx(24) },
})
