import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { type FormPicture, PictureTiles } from '@/components/ui/PictureTiles'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { usePost } from '@/components/ui/usePost'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'
import { useChanged } from '@/view/shared/asksBeforeLeaving'
import { useWritten } from '@/view/shared/written'
import { AskCourseLink } from '../AskCourseLink'
import { PublishButton } from '../PublishButton'
import type { DishEditController } from './DishEditController'

export function DishEditView({ contentId, action }: PageProps<DishEditController>) {
  const [introduce, setIntroduce] = useWritten('introduce', '')
  const [pictures, setPictures] = useWritten<readonly FormPicture[]>('pictures', [])
  const isChanged = Boolean(introduce || pictures.length)
  useChanged(isChanged)
  const submit = usePost({ pictures, needsPicture: true, send: (image) => action('confirm', introduce, image) })
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} right={() => <PublishButton disabled={!pictures.length} onPress={submit} />} />
      <ScrollPage>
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
        <PictureTiles pictures={pictures} onChange={setPictures} opensPicker={!isChanged} style={styles.pictures} />
        <AskCourseLink contentId={contentId} />
      </ScrollPage>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  text: { height: rpx(200), margin: rpx(30), fontSize: rpx(30), lineHeight: rpx(44) },
  pictures: { marginHorizontal: rpx(30), marginBottom: rpx(30) },
})
