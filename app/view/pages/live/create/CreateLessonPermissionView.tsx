import { StyleSheet, View } from 'react-native'
import { usePost } from '@/components/ui/usePost'
import { Views } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormPage } from '../FormPage'
import type { CreateLessonPermissionController } from './CreateLessonPermissionController'
import { LiveTypeDetail } from './LiveTypeDetail'
import { LiveTypeTile, liveTypes } from './LiveTypeTile'
import type { LiveLessonDraft } from './lessonDraft'

export const CreateLessonPermissionView = Views.createClass<CreateLessonPermissionController>()({
  render() {
    const { lessonData } = this.props
    return (
      <PermissionForm
        key={lessonData.key}
        lesson={lessonData}
        onChange={(changes) => this.action('dataOnChange', changes)}
        publish={() => this.action('createLesson')}
      />
    )
  },
})

interface PermissionFormProps {
  lesson: LiveLessonDraft
  onChange(changes: Partial<LiveLessonDraft>): void
  publish(): Promise<boolean>
}

function PermissionForm({ lesson, onChange, publish }: PermissionFormProps) {
  const { images, liveType } = lesson
  const submit = usePost({ pictures: images, send: publish })
  return (
    <FormPage title="新建课程" buttonTitle="完成" onSubmit={submit}>
      <Text style={styles.label}>选择直播类型</Text>
      <View style={styles.tiles}>
        {liveTypes.map((type) => (
          <LiveTypeTile
            key={type.liveType}
            type={type}
            isChosen={type.liveType === liveType}
            onChoose={() => onChange({ price: '', code: '', liveType: type.liveType })}
          />
        ))}
      </View>
      <LiveTypeDetail key={liveType} lesson={lesson} onChange={onChange} />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  label: { fontSize: 14, color: common.color.defaultFontColor },
  tiles: { flexDirection: 'row', gap: 10 },
})
