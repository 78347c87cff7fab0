import { ScrollView, StyleSheet, View } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { ExpertPicture } from './ExpertPicture'
import { type ExpertApplication, expertApplicationStates } from './masterTypes'

interface ApplyProgressDialogProps extends OverlayProps {
  progressData: Immutable<ExpertApplication>
}

interface TimelineStep {
  time?: string
  text?: string
  color?: string
}

function getTimelineSteps(application: Immutable<ExpertApplication>): TimelineStep[] {
  const isDeal = application.get('isDeal')
  const modifyTime = application.get('modifyTime')
  const getHighlightColor = (state: number) => (isDeal === state ? colors.greenA : undefined)
  const steps: TimelineStep[] = [
    { time: application.get('createTime'), text: '申请人提交申请' },
    { text: '待审核', color: getHighlightColor(expertApplicationStates.waiting) },
  ]
  if (isDeal > expertApplicationStates.waiting)
    steps.push({ time: modifyTime, text: '小编正在审核中', color: getHighlightColor(expertApplicationStates.inReview) })
  if (isDeal === expertApplicationStates.refused)
    steps.push({ time: modifyTime, text: application.get('dealDesc'), color: colors.accent })
  return steps
}

const formatDay = (time?: string) => time && format(parseServerTime(time), 'yyyy.MM.dd')

/** Shows the steps of the user's application to become an expert, as a timeline. */
export const ApplyProgressDialog = ({ progressData, _viewNode }: ApplyProgressDialogProps) => (
  <CenterOverlay _viewNode={_viewNode} style={styles.box}>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
      <ExpertPicture />
      <Text style={styles.title}>烘焙达人申请</Text>
      <View style={styles.steps}>
        {getTimelineSteps(progressData).map(({ time, text, color }, index) => (
          <View key={index} style={styles.step}>
            <Text style={styles.day}>{formatDay(time)}</Text>
            <View style={styles.track}>
              <View style={[styles.dot, color && { backgroundColor: color }]} />
            </View>
            <Text style={[styles.text, color === colors.accent && { color }]}>{text}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  </CenterOverlay>
)

const NARROW_SCREEN_WIDTH = 375
const DOT_SIZE = 10

const styles = StyleSheet.create({
  box: { width: common.size.width - (common.size.width < NARROW_SCREEN_WIDTH ? 40 : 90), borderRadius: 10 },
  scroll: { height: 300 },
  content: { alignItems: 'center', padding: 20 },
  title: { marginVertical: 15, fontSize: 16, fontWeight: 'bold', color: colors.black31 },
  steps: { alignSelf: 'stretch' },
  step: { flexDirection: 'row' },
  day: { width: 60, fontSize: 10, lineHeight: 20, textAlign: 'right', color: '#999' },
  /** The vertical line that connects the dots of the timeline. */
  track: { width: 1, marginHorizontal: 15, backgroundColor: colors.grayB },
  dot: {
    position: 'absolute',
    top: 5,
    left: -DOT_SIZE / 2,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: '#D8D8D8',
  },
  text: { flex: 1, paddingBottom: 20, fontSize: 14, lineHeight: 20, color: '#999' },
})
