import { useRef } from 'react'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import type { FormPicture } from './PictureTiles'
import { useFinish } from './useFinish'

interface Post {
  /** What the form shows in its `PictureTiles`. */
  pictures?: readonly Omit<FormPicture, 'key'>[]
  /** There is no post without a picture. */
  needsPicture?: boolean
  /** Sends what the form holds, with the pictures stored by now. Resolves to whether it is posted. */
  send(urls: string[]): Promise<boolean>
}

/**
 * Posts a form once, however often its button is tapped, and with its pictures: see `useFinish`.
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
export function usePost({ pictures = [], needsPicture, send }: Post) {
  const isPosted = useRef(false)
  const [submit] = useFinish(async () => {
    if (isPosted.current) return
    const urls = pictures.flatMap(({ url }) => url || [])
    if (needsPicture && !urls.length) return message('请上传图片')
    isPosted.current = await withLoading(send(urls))
  })
  return submit
}
