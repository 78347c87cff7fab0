import { StyleSheet } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { FormInput } from '../FormInput'
import { FormPage } from '../FormPage'
import { PriceInput } from '../PriceInput'
import type { SeriesFormController } from './SeriesFormController'

const COVER_WIDTH = common.size.width - 26

export function SeriesFormView({ isNew, teacherInfo, action }: PageProps<SeriesFormController>) {
  return (
    <FormPage
      title="系列课程"
      right={isNew ? undefined : { title: '删除', source: pictures.trashIcon, onPress: () => action('deleteSeries') }}
      buttonTitle="确定"
      onSubmit={() => action('save')}
    >
      <ImageInput
        image={teacherInfo.image}
        width={COVER_WIDTH}
        scale={200 / COVER_WIDTH}
        coverTitle="上传专题封面"
        onChange={(image) => action('dataOnChange', { image })}
      />
      <FormInput
        placeholder="专题课程名字"
        defaultValue={teacherInfo.title}
        onChangeText={(title) => action('dataOnChange', { title })}
      />
      <FormInput
        multiline
        placeholder="描述你要讲述的课程内容吧～"
        defaultValue={teacherInfo.summary}
        onChangeText={(summary) => action('dataOnChange', { summary })}
      />
      <Text style={styles.label}>收费金额</Text>
      <PriceInput
        placeholder="0-100000的数字"
        unit="金额(元)"
        defaultValue={teacherInfo.price}
        onChangeText={(price) => action('dataOnChange', { price })}
      />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  label: { fontSize: 14, color: common.color.defaultFontColor },
})
