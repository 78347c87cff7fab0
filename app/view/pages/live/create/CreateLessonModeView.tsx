import { StyleSheet } from 'react-native'
import { DateTimeInput } from '@/components/ui/DateTimeInput'
import { ImageInput } from '@/components/ui/ImageInput'
import { SingleSelector } from '@/components/ui/SingleSelector'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import { FormPage } from '../FormPage'
import type { CreateLessonModeController } from './CreateLessonModeController'

const TEACHER_PICTURE_WIDTH = common.size.width - 26

/** The playback modes that a teacher can choose from. There's only one so far. */
const playModes = toImmutable([{ title: '分段语音播放', detail: '分段式语音播放，让你教学起来更轻松' }])

export function CreateLessonModeView({ lessonData: lesson, action }: PageProps<CreateLessonModeController>) {
  return (
    <FormPage key={lesson.key} title="新建课程" buttonTitle="下一步" onSubmit={() => action('next')}>
      <ImageInput
        image={lesson.card}
        width={TEACHER_PICTURE_WIDTH}
        scale={200 / TEACHER_PICTURE_WIDTH}
        coverTitle="上传老师介绍图片"
        onChange={(card) => action('dataOnChange', { card })}
      />
      <DateTimeInput date={lesson.beginTime} onDateChange={(beginTime) => action('dataOnChange', { beginTime })} />
      <Text style={styles.label}>播放模式</Text>
      <SingleSelector circle itemsData={playModes} selectedIndex={0} />
    </FormPage>
  )
}

const styles = StyleSheet.create({ label: { fontSize: 14, color: common.color.defaultFontColor } })
