import type { List } from 'immutable'
import { StyleSheet } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import type { Immutable } from '@/core/util/immutable'
import type { EducationDegree } from '../degreeModel'
import { LessonLevelChips } from '../LessonLevelChips'

interface DegreeChooserProps extends OverlayProps {
  itemsData: List<Immutable<EducationDegree>>
  /** Id of the lesson's current level. */
  value: number
  onChange(degree: { educationDegreeId: number; degreeTitle: string }): void
}

/** A popup for choosing the level of a lesson. */
export function DegreeChooser({ itemsData, value, onChange, _viewNode }: DegreeChooserProps) {
  const choose = (degree: Immutable<EducationDegree>) => {
    overlays.hideView(_viewNode)
    onChange({ educationDegreeId: degree.get('educationDegreeId'), degreeTitle: degree.get('title') })
  }
  return (
    <CenterOverlay style={styles.box} _viewNode={_viewNode}>
      <LessonLevelChips itemsData={itemsData} value={value} onPress={choose} />
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({ box: { width: common.size.width - 60, padding: 20 } })
