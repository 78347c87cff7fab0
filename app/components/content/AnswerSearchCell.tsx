import { Pressable, StyleSheet } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ContentCellProps } from './contentItem'

interface AnswerSearchCellProps extends Pick<ContentCellProps, 'data'> {
  onPress?(): void
}

export function AnswerSearchCell({ data, onPress }: AnswerSearchCellProps) {
  const open = () => {
    onPress?.()
    page.go(data.get('link'))
  }
  return (
    <Pressable style={styles.cell} onPress={open}>
      <Text style={styles.title}>{data.get('coverTitle')}</Text>
      <Text style={styles.answers}>{data.get('answerNum') ?? 0}个回答</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  cell: {
    padding: rpx(30),
    borderBottomWidth: 1 / common.pixelRatio,
    borderColor: colors.grayB,
    backgroundColor: '#fff',
  },
  title: { fontSize: rpx(32), lineHeight: rpx(45), color: colors.black31 },
  answers: { marginTop: rpx(12), fontSize: rpx(26), color: '#999' },
})
