import { useContext } from 'react'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import { ControllerContext } from '@/core/framework/Views'
import { useDraft } from '@/core/sending/useDraft'
import { useStableCallback } from '@/core/util/useStableCallback'

type Pictures = readonly FormPicture[]

/**
 * The draft of a page's form for a post with pictures. Forms with different addresses, e.g. for different courses, have
 * separate drafts.
 *
 *     const { post, change, setPictures, send } = usePostDraft(EMPTY_HOMEWORK)
 */
export function usePostDraft<Post extends { pictures: Pictures }>(initial: Post) {
  const { __url } = useContext(ControllerContext) as { __url?: string }
  const [post, setPost, { send }] = useDraft(`post ${__url}`, initial)
  const change = (changes: Partial<Post>) => setPost((latest) => ({ ...latest, ...changes }))
  const setPictures = useStableCallback((update: (latest: Pictures) => Pictures) =>
    setPost((latest) => ({ ...latest, pictures: update(latest.pictures) })),
  )
  return { post, change, setPictures, send }
}
