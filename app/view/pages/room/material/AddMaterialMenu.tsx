import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { parseHtmlNodes } from '@/components/content/parseHtmlNodes'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { confirm } from '@/core/dialog/confirm'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { toHttpsUrl } from '../media/LiveVideoPlayer'
import { uploadMedia } from './uploadMedia'

const MAX_SPINNER_TIME_MS = 10_000

interface AddMaterialMenuProps extends OverlayProps {
  educationCourseId: string
  /** Resolves to true if the server has saved the material. */
  addMaterial(type: number, link: string): Promise<boolean>
}

/**
 * Parses the user's input: the URL of a video, or the `<iframe>` code of a video player. Resolves to undefined if it's
 * neither.
 */
async function parseVideoLink(text: string) {
  if (/^http/i.test(text)) return { type: 1, link: text }
  const [first] = await parseHtmlNodes(text)
  const src = first && 'attribs' in first && first.name === 'iframe' && first.attribs.src
  return src ? { type: 3, link: toHttpsUrl(src) } : undefined
}

export function AddMaterialMenu({ educationCourseId, addMaterial, _viewNode }: AddMaterialMenuProps) {
  const close = () => page.hideView(_viewNode)

  const addPictures = withPickErrorMessage(() => {
    close()
    return dialog.openImageUpload({ onProgress: (url) => addMaterial(2, url) })
  })
  const addVideo = withPickErrorMessage(async () => {
    close()
    const [uri] = await imagePicker.openVideo()
    await uploadVideo(uri)
  })
  const uploadVideo = async (uri: string) => {
    const uploading = uploadMedia(uri)
    // Hide the loading indicator after a while: a long video continues uploading during the lesson.
    await withLoading(Promise.race([uploading, delay(MAX_SPINNER_TIME_MS)]))
    const link = await uploading
    if (link) await addUploadedVideo(link)
    else confirm('视频没有上传成功，是否重新上传？', () => uploadVideo(uri))
  }
  const addUploadedVideo = async (link: string) => {
    // Don't make the user upload a long video again only because this short request has failed.
    if (!(await addMaterial(1, link))) confirm('视频已上传，但没有添加成功，是否重试？', () => addUploadedVideo(link))
  }
  const submit = async (text: string) => {
    if (!text.trim()) return false
    const video = await parseVideoLink(text)
    if (!video) {
      message('输入的链接格式有误')
      return false
    }
    const isAdded = await addMaterial(video.type, video.link)
    if (isAdded) close()
    return isAdded
  }
  const askLink = () =>
    void page.showView(
      <TextInputPopup
        title="请输入视频链接"
        draftName={`video link ${educationCourseId}`}
        confirmTitle="确定"
        save={submit}
      />,
    )

  const rows = [
    { title: '添加图片', press: addPictures },
    { title: '添加视频', press: addVideo },
    { title: '添加视频链接', press: askLink },
  ]
  return (
    <Pressable style={styles.layer} onPress={close}>
      <View style={styles.box}>
        {rows.map(({ title, press }) => (
          <TouchableOpacity key={title} style={styles.row} onPress={press}>
            <Text>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end' },
  box: {
    width: common.size.width - 125,
    marginBottom: 80,
    borderRadius: 8,
    backgroundColor: '#fff',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
  row: { height: 44, alignItems: 'center', justifyContent: 'center' },
})
