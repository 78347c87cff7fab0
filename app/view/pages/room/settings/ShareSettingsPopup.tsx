import { is } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { ImageInput } from '@/components/ui/ImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { usePendingPictures } from '@/components/ui/pendingPictures'
import { useSubmitAfterUploads } from '@/components/ui/useSubmitAfterUploads'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { createRecord, type Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { type LiveLesson, toShareContent } from '@/view/shared/liveLesson'
import type { LiveShareTag } from './liveRoomEditModel'

interface ShareSettingsPopupProps extends OverlayProps {
  lesson: Immutable<LiveLesson>
  /** Resolves to true if the server has saved the settings. */
  save(tag: LiveShareTag): Promise<boolean>
}

const MAX_TITLE_LENGTH = 64

function getValidationError({ shareImage, shareTitle, shareDescription }: LiveShareTag) {
  if (!shareImage) return '请上传分享封面'
  if (!shareTitle.trim()) return '请输入分享名称'
  if (shareTitle.length > MAX_TITLE_LENGTH) return '分享标题不能超过64个字'
  if (!shareDescription.trim()) return '请输入分享描述'
}

/** A form for the title, description and picture that friends see when the lesson is shared with them. */
export function ShareSettingsPopup({ lesson, save, _viewNode }: ShareSettingsPopupProps) {
  const [initialTag] = useState<LiveShareTag>(() => {
    // The server may leave out an empty description.
    const { title, desc = '', imgUrl } = toShareContent(lesson)
    return { shareTitle: title, shareDescription: desc, shareImage: imgUrl }
  })
  const pictures = usePendingPictures()
  const close = () => void page.hideView(_viewNode)
  const [tag, setTag, draft] = useSheetDraft(undefined, initialTag, {
    close,
    isChanged: (latest) => !is(createRecord(latest), createRecord(initialTag)) || pictures.size > 0,
  })
  const change = (changes: Partial<LiveShareTag>) => setTag((held) => ({ ...held, ...changes }))

  const saveAndClose = async () => {
    if (!(await draft.send(save))) return
    message('设置完成！')
    close()
  }
  const [submit] = useSubmitAfterUploads(() => {
    const problem = getValidationError(tag)
    return problem ? message(problem) : saveAndClose()
  }, '保存')

  return (
    <View style={styles.page}>
      <NavBar title="分享设置" left={{ type: 'back', onPress: draft.leave }} />
      <PageScrollView contentContainerStyle={styles.content} keyboardDismissMode="on-drag">
        <ImageInput
          width={100}
          scale={1}
          image={tag.shareImage}
          onChange={(shareImage) => change({ shareImage })}
          style={styles.picture}
        />
        <Text style={styles.caption}>上传分享封面</Text>
        <TextInput
          style={styles.input}
          placeholder="分享标题"
          placeholderTextColor={common.color.placeholderTextColor}
          value={tag.shareTitle}
          onChangeText={(shareTitle) => change({ shareTitle })}
        />
        <TextInput
          style={[styles.input, styles.tall]}
          multiline
          placeholder="描述你要讲述的课程内容吧～"
          placeholderTextColor={common.color.placeholderTextColor}
          value={tag.shareDescription}
          onChangeText={(shareDescription) => change({ shareDescription })}
        />
        <FilledButton title="完成" style={styles.button} onPress={submit} />
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  content: { alignItems: 'center', gap: 12, padding: 15 },
  picture: { height: 100 },
  caption: { fontSize: 12, color: '#999' },
  input: { width: '100%', height: 40, paddingHorizontal: 10, borderRadius: 4, backgroundColor: '#f5f5f5' },
  tall: { height: 100, paddingTop: 10, lineHeight: 20 },
  button: { width: '100%' },
})
