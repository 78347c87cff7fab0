import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { SharePanel } from '@/core/panel/SharePanel'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { boardLooks } from '../board/boardLooks'
import type { CardDetailController } from './CardDetailController'
import { CardPictures } from './CardPictures'

export function CardDetailView({ card, look, isOwn, action }: PageProps<CardDetailController>) {
  const isWish = look === boardLooks.wish
  const hasVoted = Boolean(card.get('hasNormalVote'))
  const share = () => {
    action('setShare')
    page.showView(<SharePanel />)
  }
  const goToRank = () => {
    if (action('goToRank')) message('分享到朋友圈\n可查看当前排行榜！')
  }
  return (
    <View style={styles.page}>
      <NavBar
        title={look.cardTitle}
        left={{ type: 'back' }}
        right={() => (
          <View style={styles.count}>
            <SignedImage source={isWish ? images.common.support : images.new.visit} style={styles.icon} />
            <Text>{(isWish ? card.get('normalVoteNum') : card.get('point')) ?? 0}</Text>
          </View>
        )}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <CardPictures images={card.get('images')} side={isWish ? 250 : 300} />
        <View style={styles.author}>
          <Avatar
            clientId={card.get('clientId')}
            name={card.get('clientName')}
            image={card.get('clientImage')}
            width={40}
          />
          <View>
            <Text>{card.get('clientName')}</Text>
            <Text style={styles.time}>{getInterval(card.get('createTime'))}</Text>
          </View>
        </View>
        <View style={styles.wish}>
          <ScaleImage image={look.decoration} width={129} scale={192 / 129} style={styles.decoration} />
          <Text style={[styles.words, isWish ? styles.over : styles.beside]}>{card.get('coverSummary')}</Text>
        </View>
      </ScrollView>
      {isOwn ? (
        <View style={styles.foot}>
          <Button title="排行榜" color={look.color} onPress={goToRank} />
          <Button title="分享给好友" color={look.color} onPress={share} />
        </View>
      ) : (
        <View style={styles.foot}>
          {isWish && (
            <Button
              title={hasVoted ? '已支持' : '支持TA'}
              color={hasVoted ? common.color.themeColor : look.color}
              onPress={() => action('fetchDishClickLike')}
            />
          )}
          <Button title="填写你的心愿" color={look.color} onPress={() => action('write')} />
        </View>
      )}
    </View>
  )
}

const Button = ({ title, color, onPress }: { title: string; color: string; onPress(): void }) => (
  <TouchableOpacity style={[styles.button, { backgroundColor: color }]} onPress={onPress}>
    <Text style={styles.white}>{title}</Text>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 13 },
  icon: { width: 20, height: 20 },
  content: { paddingBottom: 20 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 13 },
  time: { fontSize: 12, color: '#999' },
  wish: { flexDirection: 'row', minHeight: 192 },
  decoration: { borderRadius: 6 },
  words: { flex: 1, marginRight: 13, fontSize: 14, lineHeight: 20 },
  /** For the text of a wish, which overlaps the right edge of the decorative picture. */
  over: {
    alignSelf: 'flex-start',
    marginTop: 32,
    marginLeft: -17,
    padding: 10,
    borderRadius: 6,
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.15)',
  },
  beside: { marginLeft: 20 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    height: 75 + common.bottomSpace,
    paddingBottom: common.bottomSpace,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: common.size.width * 0.4 - 13,
    height: 40,
    borderRadius: 20,
  },
  white: { color: '#fff' },
})
