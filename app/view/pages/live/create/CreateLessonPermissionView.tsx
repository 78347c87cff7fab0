import { StyleSheet, View } from 'react-native'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormPage } from '../FormPage'
import type { CreateLessonPermissionController } from './CreateLessonPermissionController'
import { LiveTypeDetail } from './LiveTypeDetail'
import { accessOptions, LiveTypeTile } from './LiveTypeTile'
import type { LiveLessonDraft } from './lessonDraft'

export function CreateLessonPermissionView({
  lessonData: lesson,
  action,
}: PageProps<CreateLessonPermissionController>) {
  const onChange = (changes: Partial<LiveLessonDraft>) => action('dataOnChange', changes)
  return (
    <FormPage key={lesson.key} title="新建课程" buttonTitle="完成" onSubmit={() => action('createLesson')}>
      <Text style={styles.label}>选择直播类型</Text>
      <View style={styles.tiles}>
        {accessOptions.map((type) => (
          <LiveTypeTile
            key={type.liveType}
            type={type}
            isChosen={type.liveType === lesson.liveType}
            onChoose={() => onChange({ price: '', code: '', liveType: type.liveType })}
          />
        ))}
      </View>
      <LiveTypeDetail key={lesson.liveType} lesson={lesson} onChange={onChange} />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  label: { fontSize: 14, color: common.color.defaultFontColor },
  tiles: { flexDirection: 'row', gap: 10 },
})
