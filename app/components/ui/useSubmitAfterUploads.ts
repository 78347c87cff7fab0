import { useEffect, useRef } from 'react'
import { Keyboard } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { usePendingPictures } from './pendingPictures'

/**
 * Returns a function that submits a form with pictures, and whether it's running:
 *
 *     const [submit, isWaiting] = useSubmitAfterUploads(onSubmit)
 *
 * `submit` waits until all pictures of the form are uploaded, and then calls `onSubmit` from the latest render, which
 * has their URLs. Failed uploads are retried once. If an upload fails again, the user is asked whether to go on without
 * the picture. `verb` is a word in that question, e.g. "发布" (publish).
 */
export function useSubmitAfterUploads(onSubmit: () => unknown, verb = '发布') {
  const pictures = usePendingPictures()
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  const [run] = useOneAtATime(onSubmit)
  return useOneAtATime(async () => {
    Keyboard.dismiss()
    pictures.restoreRemoved()
    const areUploaded = await pictures.finishUploads()
    // Don't submit if the user has closed the form while the pictures were being uploaded.
    if (!isMounted.current) return
    if (areUploaded) return run()
    confirm(`还有图片正在上传或未上传成功，是否继续${verb}？`, () => {
      pictures.removeAll()
      run()
    })
  })
}
