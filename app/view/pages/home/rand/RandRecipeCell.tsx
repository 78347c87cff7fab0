import { Pressable, StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { LikeRewardCommentBar } from '@/components/content/LikeRewardCommentBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { RandRecipe } from './randRecipeModel'

interface RandRecipeCellProps {
  data: RandRecipe
  like(): void
  reward(): void
}

export function RandRecipeCell({ data, like, reward }: RandRecipeCellProps) {
  const open = () => page.go(data.get('link'))
  const visitor = data.get('visitClient')
  return (
    <Pressable style={styles.card} onPress={open}>
      <Cover data={data} />
      <AuthorRow data={data} />
      <LikeRewardCommentBar
        style={styles.bar}
        isLike={Boolean(visitor?.get('likeNum'))}
        hasRewarded={Boolean(visitor?.get('rewardNum'))}
        likeNum={data.get('likeNum')}
        rewardNum={data.get('rewardNum')}
        commentNum={data.get('commentNum')}
        likeOnPress={like}
        rewardOnPress={reward}
        commentOnpress={open}
      />
    </Pressable>
  )
}

const clampToZero = (count = 0) => Math.max(0, count)

const Cover = ({ data }: { data: RandRecipe }) => (
  <ScaleImage image={data.get('coverImage')} width={common.size.width} scale={0.54} style={styles.cover}>
    <View style={styles.veil}>
      <Text numberOfLines={1} style={styles.title}>
        {data.get('prefixTitle')}
        {data.get('coverTitle')}
      </Text>
      <View style={styles.steps}>
        <Text style={styles.white}>{data.get('step')?.size ?? 0}个步骤</Text>
      </View>
      <View style={styles.counts}>
        <Text style={[styles.white, styles.visits]}>{clampToZero(data.get('visitNum'))}次浏览</Text>
        <View style={styles.dot} />
        <Text style={[styles.white, styles.collects]}>{clampToZero(data.get('collectNum'))}人收藏</Text>
      </View>
    </View>
  </ScaleImage>
)

function AuthorRow({ data }: { data: RandRecipe }) {
  const community = data.get('communityName')
  const name = data.get('clientName') ?? ''
  return (
    <View style={styles.author}>
      <Avatar clientId={data.get('clientId') ?? 0} name={name} image={data.get('clientImage')} width={40} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {community ? `${community} / ` : ''}
          {getInterval(data.get('createTime'))}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { marginBottom: 10, backgroundColor: '#fff' },
  cover: { height: 200 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 20,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  white: { fontSize: 12, fontWeight: 'bold', color: '#fff' },
  title: { fontSize: 20, fontWeight: 'bold', color: '#fff' },
  steps: {
    width: 70,
    height: 25,
    borderRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  counts: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center', gap: 8 },
  visits: { flex: 1, textAlign: 'right' },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: '#fff' },
  collects: { flex: 1 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  names: { flex: 1, gap: 2 },
  name: { fontSize: 14, color: colors.black31 },
  time: { fontSize: 11, color: '#999' },
  bar: { height: 40 },
})
