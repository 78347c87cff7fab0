import { StyleSheet, View } from 'react-native'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'
import { usePostDraft } from '@/view/shared/usePostDraft'
import { AskCourseLink } from '../AskCourseLink'
import { PublishButton } from '../PublishButton'
import type { DishEditController } from './DishEditController'

const EMPTY_HOMEWORK = { introduce: '', pictures: [] }

export function DishEditView({ contentId, action }: PageProps<DishEditController>) {
  const { post, change, setPictures, send } = usePostDraft(EMPTY_HOMEWORK)
  const { introduce, pictures } = post
  const submit = useSubmitPost({
    pictures,
    needsPicture: true,
    send: (image) => send(() => action('confirm', introduce, image)),
  })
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
          onChangeText={(text) => change({ introduce: text })}
        />
        <MultiImageInput
          pictures={pictures}
          onChange={setPictures}
          opensPickerOnMount={post === EMPTY_HOMEWORK}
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
