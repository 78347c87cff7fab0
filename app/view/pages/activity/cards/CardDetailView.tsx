import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { RoundImage } from '@/components/ui/RoundImage'
import { Views } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { SharePanel } from '@/core/panel/SharePanel'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import { boardLooks } from '../board/boardLooks'
import type { CardDetailController } from './CardDetailController'
import { CardPictures } from './CardPictures'

export const CardDetailView = Views.createClass<CardDetailController>()({
  share() {
    this.action('setShare')
    page.showView(<SharePanel />)
  },
  goToRank() {
    if (this.action('goToRank')) dialog.message('分享到朋友圈\n可查看当前排行榜！')
  },

  render() {
    const { card, look } = this.props
    const isWish = look === boardLooks.wish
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
            <TouchableOpacity onPress={() => page.go(`/client/${card.get('clientId')}`)}>
              <RoundImage image={card.get('clientImage')} width={40} />
            </TouchableOpacity>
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
        {this.renderButtons()}
      </View>
    )
  },

  renderButtons() {
    const { card, look, isOwn } = this.props
    const { color } = look
    const hasVoted = !!card.get('hasNormalVote')
    const write = { title: '填写你的心愿', color, press: () => this.action('write') }
    const support = {
      title: hasVoted ? '已支持' : '支持TA',
      color: hasVoted ? common.color.themeColor : color,
      press: () => this.action('fetchDishClickLike'),
    }
    const others = look === boardLooks.wish ? [support, write] : [write]
    const own = [
      { title: '排行榜', color, press: this.goToRank },
      { title: '分享给好友', color, press: this.share },
    ]
    return (
      <View style={styles.foot}>
        {(isOwn ? own : others).map(({ title, color, press }) => (
          <TouchableOpacity key={title} style={[styles.button, { backgroundColor: color }]} onPress={press}>
            <Text style={styles.white}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
    )
  },
})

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
  /** Over the right side of the decoration. */
  over: {
    alignSelf: 'flex-start',
    marginTop: 32,
    marginLeft: -17,
    padding: 10,
    borderRadius: 6,
    backgroundColor: 'rgba(255,255,255,0.85)',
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
