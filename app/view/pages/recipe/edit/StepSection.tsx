import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { confirm } from '@/core/dialog/confirm'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import type { Immutable } from '@/core/util/immutable'
import { createStep, type StepItem } from '../recipe'
import { moveRow } from './moveRow'
import type { RecipeEditProps } from './RecipeEditor'
import { useMoveBarProps } from './RowMoveBar'
import { StepEditRow } from './StepEditRow'

const MAX_PICTURES_PER_PICK = 9

interface StepSectionProps extends Pick<RecipeEditProps, 'action'> {
  recipeId: number
  steps: List<Immutable<StepItem>>
}

/** The list of steps in the recipe editor. Choosing several pictures at once adds a step for each. */
export function StepSection({ recipeId, steps, action }: StepSectionProps) {
  const change = (step: typeof steps) => step !== steps && action('recipeDataOnChange', { step })
  const getMoveBarProps = useMoveBarProps(
    (key) => {
      const number = steps.findIndex((step) => step.get('key') === key) + 1
      confirm(`确定要删除步骤" ${number} "?`, () => action('delStepData', key))
    },
    (key, by) => change(moveRow(steps, key, by)),
  )
  const addPictures = withPickErrorMessage(async () =>
    action('appendStepImages', await imagePicker.openImage(MAX_PICTURES_PER_PICK)),
  )
  return (
    <>
      <SectionTitle title="做法" moreTitle="批量上传" moreTitleStyle={styles.link} onPressMore={addPictures} />
      {steps.map((step, index) => (
        <StepEditRow
          key={step.get('key')}
          recipeId={recipeId}
          index={index}
          data={step}
          action={action}
          {...getMoveBarProps(step.get('key'))}
        />
      ))}
      <TouchableOpacity accessibilityRole="button" style={styles.add} onPress={() => change(steps.push(createStep()))}>
        <Text style={styles.link}>增加一步</Text>
      </TouchableOpacity>
    </>
  )
}

const styles = StyleSheet.create({
  link: { fontSize: 16, color: colors.orangeA },
  add: { alignSelf: 'flex-start', padding: 15 },
})
