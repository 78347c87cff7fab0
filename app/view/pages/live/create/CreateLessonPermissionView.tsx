import { StyleSheet, View } from 'react-native'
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
    const { lessonData: lesson } = this.props
    const onChange = (changes: Partial<LiveLessonDraft>) => this.action('dataOnChange', changes)
    return (
      <FormPage key={lesson.key} title="新建课程" buttonTitle="完成" onSubmit={() => this.action('createLesson')}>
        <Text style={styles.label}>选择直播类型</Text>
        <View style={styles.tiles}>
          {liveTypes.map((type) => (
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
  },
})

const styles = StyleSheet.create({
  label: { fontSize: 14, color: common.color.defaultFontColor },
  tiles: { flexDirection: 'row', gap: 10 },
})
