import { StyleSheet, View } from 'react-native'
import { EducationCourseLiveTypeEnum, EducationCourseStateEnum } from '@/components/content/educationCodes'
import { DateTimePicker } from '@/components/ui/DateTimePicker'
import { MenuCell } from '@/components/ui/MenuCell'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { formatYuan } from '../LessonFee'
import { PasswordPopup } from '../PasswordPopup'
import { parsePrice } from '../price'
import type { LessonChanges } from './liveLessonEditModel'

interface LessonFieldRowsProps {
  lesson: Immutable<LiveLesson>
  onChange(changes: LessonChanges): void
  chooseDegree(): void
}

/** The fields of a lesson that its teacher can edit, except pictures. Tapping a row opens an input for that field. */
export function LessonFieldRows({ lesson, onChange, chooseDegree }: LessonFieldRowsProps) {
  const showTextPopup = (popupTitle: string, member: 'title' | 'summary', missing: string) =>
    page.showView(
      <TextInputPopup
        title={popupTitle}
        draftName={`lesson ${lesson.get('educationCourseId')} ${member}`}
        multiline
        defaultValue={lesson.get(member)}
        save={(text) => {
          if (text.trim()) return onChange({ [member]: text })
          message(missing)
          return false
        }}
      />,
    )
  return (
    <View>
      <FieldRow
        title="课程名称"
        value={lesson.get('title')}
        onPress={() => showTextPopup('填写名称', 'title', '请输入课程名称')}
      />
      <FieldRow title="课程描述" onPress={() => showTextPopup('填写描述', 'summary', '请输入课程描述')} />
      <PricePasswordOrTimeRow lesson={lesson} onChange={onChange} />
      <FieldRow title="修改标签" value={lesson.get('degreeTitle')} onPress={chooseDegree} />
    </View>
  )
}

/** The row for the price of a paid lesson, the password of a protected one, or the start time of a public one. */
function PricePasswordOrTimeRow({ lesson, onChange }: Pick<LessonFieldRowsProps, 'lesson' | 'onChange'>) {
  const [liveType, state, price] = [lesson.get('liveType'), lesson.get('state'), lesson.get('price')]
  const beginTime = lesson.get('beginTime') ?? ''

  const showPricePopup = () =>
    page.showView(
      <TextInputPopup
        title="填写金额"
        keyboardType="numeric"
        defaultValue={String(price)}
        save={(text) => {
          const typed = parsePrice(text)
          if (typed === undefined) return false
          onChange({ price: typed })
        }}
      />,
    )
  const showPasswordPopup = () =>
    page.showView(
      <PasswordPopup title="修改密码" textInputStyle={styles.password} save={(code) => onChange({ code })} />,
    )
  const showTimePicker = () => {
    if (state === EducationCourseStateEnum.LIVEING) return message('进行中，不可修改时间')
    if (state === EducationCourseStateEnum.LIVE_AFTER) return message('课程已结束')
    page.showView(
      <DateTimePicker title="选择时间" date={beginTime} onDateChange={(date) => onChange({ beginTime: date })} />,
    )
  }

  if (liveType === EducationCourseLiveTypeEnum.TOLL)
    return <FieldRow title="修改金额" value={formatYuan(price)} onPress={showPricePopup} />
  if (liveType === EducationCourseLiveTypeEnum.ENCRYPTION)
    return <FieldRow title="修改密码" onPress={showPasswordPopup} />
  return <FieldRow title="开始时间" value={beginTime.slice(0, 'yyyy-MM-dd hh:mm'.length)} onPress={showTimePicker} />
}

const FieldRow = ({ title, value, onPress }: { title: string; value?: string; onPress(): void }) => (
  <MenuCell
    title={title}
    content={
      <Text numberOfLines={1} style={styles.value}>
        {value}
      </Text>
    }
    rightIcon
    bottomBorder
    bottomBorderStyle={styles.line}
    style={styles.row}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  row: { height: 52, paddingHorizontal: 0 },
  line: { left: 0 },
  /** A small font, so that the long placeholder fits. */
  password: { fontSize: rpx(25) },
  value: { maxWidth: '65%', marginRight: 8, fontSize: 14, color: common.color.lightgrayFontColor },
})
