import { useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { CheckBox } from '@/components/ui/CheckBox'
import { FilledButton } from '@/components/ui/FilledButton'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'

interface RecipeRatingDialogProps extends OverlayProps {
  /** Called with the index of the selected rating, starting with 0 for the best one. */
  submit(index: number): void
}

const RATING_LABELS = ['好极了', '很好', '一般', '有待提高']

/** Asks users who have posted a dish to rate the recipe that it was made from. */
export function RecipeRatingDialog({ submit, _viewNode }: RecipeRatingDialogProps) {
  const [selectedIndex, setSelectedIndex] = useState(-1)
  const close = () => page.hideView(_viewNode)

  const submitRating = () => {
    if (selectedIndex < 0) return message('未评分')
    close()
    submit(selectedIndex)
  }

  return (
    <CenterOverlay _viewNode={_viewNode} style={styles.box}>
      <Text style={styles.title}>给这个食谱评价一下吧</Text>
      {RATING_LABELS.map((mark, index) => (
        <Pressable key={mark} accessibilityRole="radio" style={styles.row} onPress={() => setSelectedIndex(index)}>
          <Text style={styles.mark}>{mark}</Text>
          <CheckBox isChecked={index === selectedIndex} />
        </Pressable>
      ))}
      <FilledButton title="提交" style={styles.submit} onPress={submitRating} />
      <Pressable style={styles.later} onPress={close}>
        <Text style={styles.laterText}>暂不评论</Text>
      </Pressable>
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({
  box: { width: rpx(560), padding: rpx(40), paddingBottom: rpx(16), borderRadius: rpx(20) },
  title: { marginBottom: rpx(20), fontSize: rpx(34), fontWeight: 'bold', textAlign: 'center', color: colors.black31 },
  row: { height: rpx(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  mark: { fontSize: rpx(30), color: colors.black31 },
  submit: { marginHorizontal: 0 },
  later: { height: rpx(80), alignItems: 'center', justifyContent: 'center' },
  laterText: { fontSize: rpx(28), color: '#999' },
})
