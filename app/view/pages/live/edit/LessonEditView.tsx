import { StyleSheet, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormPage } from '../FormPage'
import type { LessonEditController } from './LessonEditController'
import { LessonFieldRows } from './LessonFieldRows'

export function LessonEditView({ lesson, images, action }: PageProps<LessonEditController>) {
  return (
    <FormPage title="设置信息" buttonTitle="确认" onSubmit={() => action('save')}>
      <MultiImageInput isSingleRow pictures={images} onChange={(change) => action('imagesOnChange', change)} />
      <Text style={styles.caption}>上传课程封面</Text>
      <LessonFieldRows
        lesson={lesson}
        onChange={(...change) => action('dataOnChange', ...change)}
        chooseDegree={() => action('chooseDegree')}
      />
      <View style={styles.teacher}>
        <Text style={styles.title}>老师介绍</Text>
        <ImageInput
          image={lesson.get('card')}
          width={50}
          scale={1}
          iconImage={styles.icon}
          onChange={(card) => action('dataOnChange', { card })}
        />
      </View>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  caption: { fontSize: 12, color: common.color.lightgrayFontColor },
  teacher: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, color: colors.blackA },
  icon: { width: 24, height: 24 },
})
