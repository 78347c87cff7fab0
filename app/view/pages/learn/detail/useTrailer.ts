import { useEffect, useRef, useState } from 'react'
import { usePinnedVideo } from '@/components/content/video/usePinnedVideo'
import type { VideoState } from '@/components/content/video/useVideo'
import { dailyCounter } from '@/core/device/dailyCounter'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { Course } from '@/view/shared/lessonModel'

/** Index of the video server that all course pages try first. Changes when a video fails. */
let preferredServerIndex = 0

const PAUSED_START_OPTIONS = { autoPlay: false, initialTime: 0 }

/**
 * Returns the state of the introduction video of a course. It plays automatically on the first visit, and stops when
 * another screen covers the page.
 */
export function useTrailer(course: Course, contentId: string) {
  const { handleStateChange, handleControlsChange, unpin, ...placement } = usePinnedVideo()
  const isFocused = useIsScreenFocused()
  const [server, setServer] = useState(preferredServerIndex)
  /**
   * Whether the video starts automatically, and at which position. Undefined until the app has checked whether this is
   * the user's first visit.
   */
  const [startOptions, setStartOptions] = useState<typeof PAUSED_START_OPTIONS>()
  const errorCount = useRef(0)
  const lastReport = useRef({ state: 'prepare' as VideoState, time: 0 }).current

  useEffect(() => {
    const isFirst = dailyCounter.isFirst(`pqo_lesson_content_${contentId}`).catch(() => false)
    isFirst.then((autoPlay) => setStartOptions({ autoPlay, initialTime: 0 }))
  }, [contentId])
  const stopVideo = useStableCallback(() => {
    unpin()
    setStartOptions(PAUSED_START_OPTIONS)
  })
  useEffect(() => {
    if (!isFocused) stopVideo()
  }, [isFocused, stopVideo])

  const addresses = [course.get('playURL2'), course.get('playURL')]
  const uri = addresses[server] || addresses[1 - server]

  function onStateChange({ state }: { state: VideoState }) {
    handleStateChange(state)
    // Switch to the other server after the first error, the third and so on, but not after the ones in between: an
    // error right after a switch probably has the same cause, e.g. a bad connection.
    if (state === 'error' && ++errorCount.current % 2) {
      preferredServerIndex = 1 - server
      setServer(preferredServerIndex)
      setStartOptions({ autoPlay: lastReport.state !== 'pause', initialTime: lastReport.time })
    }
    lastReport.state = state
  }

  return {
    ...placement,
    uri,
    isPlayerShown: isFocused && startOptions !== undefined,
    player: {
      source: { uri: uri ?? '', placeholder: course.get('image'), initialTime: startOptions?.initialTime },
      autoPlay: startOptions?.autoPlay,
      onStateChange,
      onTimeChange: ({ currentTime }: { currentTime: number }) => {
        lastReport.time = currentTime
      },
      onControlShowStateChange: handleControlsChange,
    },
  }
}
