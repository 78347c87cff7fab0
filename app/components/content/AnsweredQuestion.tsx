import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CountButton } from './CountButton'
import type { ContentCellProps } from './contentItem'
import { TextWithIcon } from './TextWithIcon'

export interface AnsweredQuestionProps extends ContentCellProps {
  /** For questions about a recipe: id of the recipe's author, whose answers are marked "作者回复" (author's reply). */
  clientId?: number | string
  /** The like and reward buttons are only shown if their callbacks are set. */
  like?(index: number): void
  reward?(index: number): void
  style?: StyleProp<ViewStyle>
}

export function AnsweredQuestion({ data, index = 0, clientId, like, reward, style }: AnsweredQuestionProps) {
  const isByAuthor = String(data.get('clientId')) === String(clientId)
  const isLiked = Boolean(data.get('visitClient')?.get('likeNum'))
  const isRewarded = Boolean(data.get('visitClient')?.get('rewardNum'))
  const hasButtons = Boolean(like || reward)
  // Only lists of questions about a recipe show the buttons. Their rows have no gaps, so they are separated by lines.
  const hasTopBorder = hasButtons && index > 0
  return (
    <Pressable style={[styles.cell, hasTopBorder && styles.ruled, style]} onPress={() => page.go(data.get('link'))}>
      <TextWithIcon icon={images.new.question} {...TEXT_WITH_ICON_PROPS} style={styles.question}>
        {data.get('coverTitle')}
      </TextWithIcon>
      <TextWithIcon icon={images.new.answer} {...TEXT_WITH_ICON_PROPS} style={styles.answer}>
        {isByAuthor ? <Text style={styles.author}>作者回复：</Text> : `${data.get('clientName')}：`}
        {data.get('coverSummary')}
      </TextWithIcon>
      {hasButtons && (
        <View style={styles.buttons}>
          {like && (
            <CountButton
              label="点赞"
              icon={isLiked ? images.new.likeActive : images.new.like}
              text={data.get('likeNum') || '点赞'}
              isActive={isLiked}
              onPress={() => like(index)}
            />
          )}
          {reward && (
            <CountButton
              label="打赏"
              icon={isRewarded ? images.new.rewardActive : images.new.reward}
              text={data.get('rewardNum') || '打赏'}
              isActive={isRewarded}
              onPress={() => reward(index)}
            />
          )}
        </View>
      )}
    </Pressable>
  )
}

const TEXT_WITH_ICON_PROPS = { iconSize: rpx(38), lineHeight: rpx(44) }

const styles = StyleSheet.create({
  cell: { padding: rpx(30), gap: rpx(12), backgroundColor: '#fff' },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  question: { fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  answer: { fontSize: rpx(28), color: colors.black31 },
  author: { color: colors.blue },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: rpx(40) },
})
