import { useEffect, useRef, useState } from 'react'
import { usePinnedVideo } from '@/components/content/video/usePinnedVideo'
import type { VideoState } from '@/components/content/video/useVideo'
import { dailyCounter } from '@/core/device/dailyCounter'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { useStable } from '@/core/util/useStable'
import type { Course } from '@/view/shared/lessonModel'

/** Which of the two video servers worked last, for all courses. */
let lastServer = 0

const AT_REST = { autoPlay: false, initialTime: 0 }

/** The video about a course. It begins by itself on the first visit, and ends when another screen covers the page. */
export function useTrailer(course: Course, contentId: string) {
  const { followState, followControls, rest, ...placement } = usePinnedVideo()
  const isInFront = useIsInFront()
  const [server, setServer] = useState(lastServer)
  /** Unknown until the phone has told whether this is the first visit. */
  const [start, setStart] = useState<typeof AT_REST>()
  const errorCount = useRef(0)
  const last = useRef({ state: 'prepare' as VideoState, time: 0 }).current

  useEffect(() => {
    const isFirst = dailyCounter.isFirst(`pqo_lesson_content_${contentId}`).catch(() => false)
    isFirst.then((autoPlay) => setStart({ autoPlay, initialTime: 0 }))
  }, [contentId])
  const end = useStable(() => {
    rest()
    setStart(AT_REST)
  })
  useEffect(() => {
    if (!isInFront) end()
  }, [isInFront, end])

  const addresses = [course.get('playURL2'), course.get('playURL')]
  const uri = addresses[server] || addresses[1 - server]

  function onStateChange({ state }: { state: VideoState }) {
    followState(state)
    // Only every other failure: the second one may come from the same bad moment of the network.
    if (state === 'error' && ++errorCount.current % 2) {
      lastServer = 1 - server
      setServer(lastServer)
      setStart({ autoPlay: last.state !== 'pause', initialTime: last.time })
    }
    last.state = state
  }

  return {
    ...placement,
    uri,
    isPlayerShown: isInFront && start !== undefined,
    player: {
      source: { uri: uri ?? '', placeholder: course.get('image'), initialTime: start?.initialTime },
      autoPlay: start?.autoPlay,
      onStateChange,
      onTimeChange: ({ currentTime }: { currentTime: number }) => {
        last.time = currentTime
      },
      onControlShowStateChange: followControls,
    },
  }
}
