import { Pressable, StyleSheet, View } from 'react-native'
import { FollowButton } from '@/components/content/FollowButton'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Leaderboard } from './leaderboards'
import type { RankingEntry } from './rankModel'

interface RankCellProps {
  data: RankingEntry
  /** Position in the leaderboard, starting at 1. */
  rank: number
  board: Leaderboard
  follow(): void
}

const MEDALS = [
  { image: pictures.rankFirst, color: '#FFC637' },
  { image: pictures.rankSecond, color: '#ADDAFF' },
  { image: pictures.rankThird, color: '#FFC295' },
]

/** A user in a leaderboard, with pictures of their recipes or homework. */
export function RankCell({ data, rank, board, follow }: RankCellProps) {
  const medal = MEDALS[rank - 1]
  const works = data.get('showData')
  const isFollowed = Boolean(data.get('isFollow'))
  return (
    <View style={styles.cell}>
      <Pressable style={styles.row} onPress={() => page.go(`/client/${data.get('clientId')}`)}>
        <View style={styles.rank}>
          {medal && <SignedImage source={medal.image} style={styles.medal} />}
          <Text style={[styles.number, medal && styles.white]}>{rank}</Text>
        </View>
        <View style={[styles.ring, medal && { borderColor: medal.color }]}>
          <RoundImage image={data.get('clientImage')} width={rpx(92)} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {data.get('clientName')}
          </Text>
          <Text numberOfLines={1} style={styles.summary}>
            {board.scoreLabel} {data.get('count')}
          </Text>
        </View>
        <FollowButton
          title="＋关注"
          clientId={data.get('clientId')}
          isFollow={isFollowed}
          style={[styles.button, !isFollowed && styles.follow]}
          titleStyle={!isFollowed && styles.white}
          onPress={follow}
        />
      </Pressable>
      {works?.isEmpty() === false && (
        <View style={styles.works}>
          {works.map((work, index) => (
            <Pressable
              key={work.get('contentId')}
              accessibilityLabel={`作品${index + 1}`}
              onPress={() => page.go(`${board.workPath}${work.get('contentId')}`)}
            >
              <ScaleImage image={work.get('image')} width={rpx(115)} scale={1} style={styles.work} />
            </Pressable>
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { padding: rpx(24), gap: rpx(20), backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center' },
  rank: { width: rpx(80), height: rpx(80), alignItems: 'center', justifyContent: 'center' },
  medal: StyleSheet.absoluteFill,
  number: { fontSize: rpx(32), fontWeight: 'bold', color: '#999' },
  ring: {
    width: rpx(100),
    height: rpx(100),
    marginHorizontal: rpx(16),
    borderRadius: rpx(50),
    borderWidth: rpx(4),
    borderColor: common.color.backgroundColor,
  },
  words: { flex: 1, marginRight: rpx(16), gap: rpx(8) },
  name: { fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  summary: { fontSize: rpx(24), color: '#999' },
  button: { width: rpx(116), height: rpx(54) },
  follow: { borderColor: colors.orangeB, backgroundColor: colors.orangeB },
  white: { color: '#fff' },
  works: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: rpx(510),
    marginLeft: rpx(96),
    padding: rpx(12),
    gap: rpx(8),
    borderRadius: rpx(8),
    backgroundColor: common.color.backgroundColor,
  },
  work: { borderRadius: rpx(6) },
})
