import { useRef } from 'react'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import type { FormPicture } from './MultiImageInput'
import { useSubmitAfterUploads } from './useSubmitAfterUploads'

interface SubmitPostOptions {
  /** The pictures of the form, as shown in its `MultiImageInput`. */
  pictures?: readonly Omit<FormPicture, 'key'>[]
  needsPicture?: boolean
  /** Sends the form, with the URLs of the uploaded pictures. Resolves to true if it was posted. */
  send(urls: string[]): Promise<boolean>
}

/**
 * Returns a function that posts a form after its pictures are uploaded (see `useSubmitAfterUploads`). It posts the form
 * only once, even if the button is tapped several times:
 *
 *     const [pictures, setPictures] = useState<readonly FormPicture[]>([])
 *     const submit = useSubmitPost({ pictures, send: (image) => action('publish', { text, image }) })
 *     …
 *     <MultiImageInput pictures={pictures} onChange={setPictures} opensPickerOnMount />
 *     <FilledButton title="发布" onPress={submit} />
 *
 * If the server rejects the post, the user can submit again. After a success, further taps do nothing: the page is
 * about to close. `submit` always posts the latest state of the form, even if it changes during the uploads.
 */
export function useSubmitPost({ pictures = [], needsPicture, send }: SubmitPostOptions) {
  const isPosted = useRef(false)
  const [submit] = useSubmitAfterUploads(async () => {
    if (isPosted.current) return
    const urls = pictures.flatMap(({ url }) => url || [])
    if (needsPicture && !urls.length) return message('请上传图片')
    isPosted.current = await withLoading(send(urls))
  })
  return submit
}
