import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { StepItem } from '../recipe'
import { ModalTextField } from './ModalTextField'
import type { RecipeEditProps } from './RecipeEditor'
import { RowMoveBar, type RowMoveBarProps } from './RowMoveBar'

interface StepEditRowProps extends RowMoveBarProps, Pick<RecipeEditProps, 'action'> {
  recipeId: number
  index: number
  data: Immutable<StepItem>
}

/** Memoized, so that a change of one step doesn't re-render the others. A recipe may have a hundred steps. */
export const StepEditRow = memo(function StepEditRow({
  recipeId,
  index,
  data,
  action,
  ...moveBarProps
}: StepEditRowProps) {
  return (
    <View style={styles.row}>
      <Text style={styles.title}>步骤{index + 1}</Text>
      <ImageInput
        image={data.get('image')}
        localUri={data.get('localUri')}
        width={common.size.width - 30}
        coverTitle="+步骤图"
        onChange={(url) => action('stepDataOnChange', data.get('key'), 'image', url)}
      />
      <ModalTextField
        text={data.get('text')}
        title="步骤"
        placeholder="添加步骤说明"
        modalPlaceholder="请输入步骤"
        style={styles.text}
        // Named after the saved text, because the numbers and keys of steps can change.
        draftName={`recipe ${recipeId} step ${data.get('text')}`}
        onChange={(text) => action('stepDataOnChange', data.get('key'), 'text', text)}
      />
      <RowMoveBar {...moveBarProps} style={styles.moves} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    marginHorizontal: 15,
    paddingVertical: 5,
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  title: { marginVertical: 5, fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: '#000' },
  text: { paddingHorizontal: 0 },
  moves: { top: 5, right: -15 },
})
