import { useEffect, useRef } from 'react'
import { Keyboard } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { usePendingPictures } from './pendingPictures'

/**
 * For the button that ends a form: `const [submit, isWaiting] = useFinish(save)`. It runs `save` once the service has
 * all pictures of the form, with the form as it is by then. Where one fails again, the user chooses whether to go on
 * without it. `deed` names what he is about to do.
 */
export function useFinish(finish: () => unknown, deed = '发布') {
  const pictures = usePendingPictures()
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const [run] = useOneAtATime(finish)
  return useOneAtATime(async () => {
    Keyboard.dismiss()
    const areStored = await pictures.store()
    // Whoever leaves the form meanwhile gives it up.
    if (!isOpen.current) return
    if (areStored) return run()
    confirm(`还有图片正在上传或未上传成功，是否继续${deed}？`, () => {
      pictures.giveUp()
      run()
    })
  })
}
