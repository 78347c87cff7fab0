import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { readHtml } from '@/components/content/readHtml'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { confirm } from '@/core/dialog/confirm'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { picking } from '@/core/upload/picking'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { toSafeAddress } from '../media/LiveVideoPlayer'
import { uploadMedia } from './uploadMedia'

const LONGEST_WAIT = 10_000

interface AddMaterialMenuProps extends OverlayProps {
  /** Of the lesson. */
  educationCourseId: string
  /** Gives whether the service has taken it. */
  addMaterial(type: number, link: string): Promise<boolean>
}

/** Reads the address of a video, or the code with which a page embeds a player. */
async function readVideoLink(text: string) {
  if (/^http/i.test(text)) return { type: 1, link: text }
  const [first] = await readHtml(text)
  const src = first && 'attribs' in first && first.name === 'iframe' && first.attribs.src
  return src ? { type: 3, link: toSafeAddress(src) } : undefined
}

/** The ways to add to the teachers' materials. */
export function AddMaterialMenu({ educationCourseId, addMaterial, _viewNode }: AddMaterialMenuProps) {
  const close = () => page.hideView(_viewNode)

  const addPictures = picking(() => {
    close()
    return dialog.openImageUpload({ onProgress: (url) => addMaterial(2, url) })
  })
  const addVideo = picking(async () => {
    close()
    const [uri] = await imagePicker.openVideo()
    await storeVideo(uri)
  })
  const storeVideo = async (uri: string) => {
    const uploading = uploadMedia(uri)
    // A long video goes on by itself while the lesson does.
    await withLoading(Promise.race([uploading, delay(LONGEST_WAIT)]))
    const link = await uploading
    if (link) addMaterial(1, link)
    else confirm('视频没有上传成功，是否重新上传？', () => storeVideo(uri))
  }
  const submit = async (text: string) => {
    if (!text.trim()) return false
    const video = await readVideoLink(text)
    if (!video) {
      message('输入的链接格式有误')
      return false
    }
    const isTaken = await addMaterial(video.type, video.link)
    if (isTaken) close()
    return isTaken
  }
  const askLink = () =>
    void page.showView(
      <TextInputPopup
        title="请输入视频链接"
        unsent={{ draft: `video link ${educationCourseId}` }}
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
