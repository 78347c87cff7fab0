import { StyleSheet } from 'react-native'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormInput } from '../FormInput'
import { FormPage } from '../FormPage'
import { LessonLevelChips } from '../LessonLevelChips'
import type { CreateLessonInfoController } from './CreateLessonInfoController'

export function CreateLessonInfoView({
  lessonData: lesson,
  degreeData,
  loading,
  action,
}: PageProps<CreateLessonInfoController>) {
  return (
    <FormPage
      key={lesson.key}
      title="新建课程"
      onBack={() => action('reset')}
      buttonTitle="下一步"
      onSubmit={() => action('next')}
    >
      <MultiImageInput isSingleRow pictures={lesson.images} onChange={(change) => action('imagesOnChange', change)} />
      <Text style={styles.caption}>上传课程封面</Text>
      <FormInput
        placeholder="课程名字"
        defaultValue={lesson.title}
        onChangeText={(title) => action('dataOnChange', { title })}
      />
      <FormInput
        multiline
        placeholder="描述你要讲述的课程内容吧～"
        defaultValue={lesson.summary}
        onChangeText={(summary) => action('dataOnChange', { summary })}
      />
      <Text style={styles.label}>＃大学级别</Text>
      {degreeData ? (
        <LessonLevelChips
          itemsData={degreeData}
          value={lesson.educationDegreeId}
          onPress={(degree) => {
            const id = degree.get('educationDegreeId')
            action('dataOnChange', { educationDegreeId: id === lesson.educationDegreeId ? 0 : id })
          }}
        />
      ) : (
        <LoadMoreFooter hasMore style={styles.loading} onRetry={loading.hasFailed ? loading.onRetry : undefined} />
      )}
    </FormPage>
  )
}

const styles = StyleSheet.create({
  caption: { fontSize: 12, color: common.color.lightgrayFontColor },
  loading: { width: '100%' },
  label: { fontSize: 14, color: common.color.defaultFontColor },
})
