import { useContext, useRef } from 'react'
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
  const [draft, setPost, draftActions] = useDraft(`post ${__url}`, initial)
  // Show a sent post until the page has closed, e.g. behind its share card. The draft itself is already discarded.
  const sentPost = useRef<Post>(undefined)
  const post = (draft === initial && sentPost.current) || draft
  const send = (task: () => Promise<boolean>) => {
    sentPost.current = post
    return draftActions.send(task)
  }
  const change = (changes: Partial<Post>) => setPost((latest) => ({ ...latest, ...changes }))
  const setPictures = useStableCallback((update: (latest: Pictures) => Pictures) =>
    setPost((latest) => ({ ...latest, pictures: update(latest.pictures) })),
  )
  return { post, change, setPictures, send }
}
