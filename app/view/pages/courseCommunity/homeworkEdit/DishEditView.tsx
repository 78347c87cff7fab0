import { StyleSheet, View } from 'react-native'
import { type FormPicture, MultiImageInput } from '@/components/ui/MultiImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'
import { useReportUnsavedInput } from '@/view/shared/createConfirmLeavingMixin'
import { useDraftField } from '@/view/shared/postDraft'
import { AskCourseLink } from '../AskCourseLink'
import { PublishButton } from '../PublishButton'
import type { DishEditController } from './DishEditController'

export function DishEditView({ contentId, action }: PageProps<DishEditController>) {
  const [introduce, setIntroduce] = useDraftField('introduce', '')
  const [pictures, setPictures] = useDraftField<readonly FormPicture[]>('pictures', [])
  const isChanged = Boolean(introduce || pictures.length)
  useReportUnsavedInput(isChanged)
  const submit = useSubmitPost({ pictures, needsPicture: true, send: (image) => action('confirm', introduce, image) })
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} right={() => <PublishButton disabled={!pictures.length} onPress={submit} />} />
      <PageScrollView>
        <TextInput
          style={styles.text}
          multiline
          blurOnSubmit
          returnKeyType="done"
          placeholder="说点关于美食的点滴"
          placeholderTextColor={common.color.placeholderTextColor}
          value={introduce}
          onChangeText={setIntroduce}
        />
        <MultiImageInput
          pictures={pictures}
          onChange={setPictures}
          opensPickerOnMount={!isChanged}
          style={styles.pictures}
        />
        <AskCourseLink contentId={contentId} />
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  text: { height: rpx(200), margin: rpx(30), fontSize: rpx(30), lineHeight: rpx(44) },
  pictures: { marginHorizontal: rpx(30), marginBottom: rpx(30) },
})
