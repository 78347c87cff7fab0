import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CountButton } from './CountButton'
import type { ContentCellProps } from './contentItem'
import { IconLine } from './IconLine'

export interface AnsweredQuestionProps extends ContentCellProps {
  /** Whose answers are the author's: that of the recipe that the questions are about. */
  clientId?: number | string
  /** Each button is there when its function is. */
  like?(index: number): void
  reward?(index: number): void
  style?: StyleProp<ViewStyle>
}

/** An answer below its question. */
export function AnsweredQuestion({ data, index = 0, clientId, like, reward, style }: AnsweredQuestionProps) {
  const isByAuthor = String(data.get('clientId')) === String(clientId)
  const hasButtons = Boolean(like || reward)
  // What people have asked about a recipe stands close together, other lists have gaps.
  const isRuled = hasButtons && index > 0
  return (
    <Pressable style={[styles.cell, isRuled && styles.ruled, style]} onPress={() => page.go(data.get('link'))}>
      <IconLine icon={images.new.question} {...LINE} style={styles.question}>
        {data.get('coverTitle')}
      </IconLine>
      <IconLine icon={images.new.answer} {...LINE} style={styles.answer}>
        {isByAuthor ? <Text style={styles.author}>作者回复：</Text> : `${data.get('clientName')}：`}
        {data.get('coverSummary')}
      </IconLine>
      {hasButtons && (
        <View style={styles.buttons}>
          {like && (
            <CountButton
              label="点赞"
              icon={data.get('isLike') ? images.new.likeActive : images.new.like}
              text={data.get('likeNum') || '点赞'}
              isActive={data.get('isLike')}
              onPress={() => like(index)}
            />
          )}
          {reward && (
            <CountButton
              label="打赏"
              icon={data.get('isReward') ? images.new.rewardActive : images.new.reward}
              text={data.get('rewardNum') || '打赏'}
              isActive={data.get('isReward')}
              onPress={() => reward(index)}
            />
          )}
        </View>
      )}
    </Pressable>
  )
}

const LINE = { iconSize: rpx(38), lineHeight: rpx(44) }

const styles = StyleSheet.create({
  cell: { padding: rpx(30), gap: rpx(12), backgroundColor: '#fff' },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  question: { fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  answer: { fontSize: rpx(28), color: colors.black31 },
  author: { color: colors.blue },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: rpx(40) },
})
