import { useRef } from 'react'
import { Keyboard } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { useStable } from '@/core/util/useStable'
import type { FormPicture } from './PictureTiles'

interface Post {
  pictures: readonly Omit<FormPicture, 'key'>[]
  /** There is no post without a picture. */
  needsPicture?: boolean
  /** Sends what the form holds, with the pictures stored by now. Resolves to whether it is posted. */
  send(urls: string[]): Promise<boolean>
}

/**
 * Posts a form with pictures once, however often its button is tapped:
 *
 *     const [pictures, setPictures] = useState<readonly FormPicture[]>([])
 *     const submit = usePost({ pictures, send: (image) => action('publish', { text, image }) })
 *     …
 *     <PictureTiles pictures={pictures} onChange={setPictures} opensPicker />
 *     <FilledButton title="发布" onPress={submit} />
 *
 * After a refusal it can be posted again; once it is posted, the page leaves. A question can come before `submit`:
 * what counts is the form as it is then.
 */
export function usePost(form: Post) {
  const isPosted = useRef(false)

  /** Of the form as it is now: the user may have waited for a picture before answering the question. */
  const [post, isPosting] = useOneAtATime(async () => {
    const urls = form.pictures.flatMap(({ url }) => url || [])
    if (form.needsPicture && !urls.length) return message('请上传图片')
    isPosted.current = await withLoading(form.send(urls))
  })

  return useStable(async () => {
    if (isPosting || isPosted.current) return
    Keyboard.dismiss()
    const isUnfinished = form.pictures.some(({ localUri, url }) => localUri && !url)
    if (isUnfinished) confirm('还有图片正在上传或未上传成功，是否继续发布？', post)
    else await post()
  })
}
