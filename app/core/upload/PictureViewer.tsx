import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import {
  fitContainer,
  type PanGestureEvent,
  ResumableZoom,
  type ResumableZoomProps,
  type ResumableZoomRefType,
} from 'react-native-zoom-toolkit'
import { LoadingView } from '@/core/dialog/LoadingView'
import { genTimeStampSignUrl } from '@/core/image/signatures'
import { common } from '@/core/style/common'
import { type WheelTurn, wheel } from '@/platform/wheel'
import { zoomByWheel } from './zoomByWheel'

const { width, height } = common.size

/** A released picture goes on for as far as its speed would take it in this time, in seconds. */
const GLIDE_TIME = 0.3
const CLOSING_PULL = 150
const LARGEST = 3
/** Some phones draw no picture that has more pixels on a side. */
const MOST_PIXELS = 4096
/** One turn of the wheel arrives as many small ones, in ms. */
const WHEEL_PAUSE = 150

interface PictureViewerProps {
  urls: readonly string[]
  index: number
  onChange(index: number): void
  onClose(): void
}

/** Pictures side by side. Each zooms by two fingers, a double tap or the wheel; a tap or a pull downwards closes. */
export function PictureViewer({ urls, index, onChange, onClose }: PictureViewerProps) {
  const x = useSharedValue(-index * width)
  const y = useSharedValue(0)
  const wheelTurnedAt = useRef(0)

  const show = (wanted: number) => {
    const next = Math.min(Math.max(wanted, 0), urls.length - 1)
    x.value = withTiming(-next * width)
    y.value = withTiming(0)
    onChange(next)
  }

  /** Follows the finger by as much as the picture itself can't. */
  const drag = (pulledX: number, pulledY: number) => {
    'worklet'
    x.value = pulledX - index * width
    y.value = pulledY
  }

  const release = ({ velocityX, velocityY }: PanGestureEvent, isZoomed: boolean) => {
    // A quick pan across a zoomed picture is no way to the next one.
    const glideTime = isZoomed ? 0 : GLIDE_TIME
    const aimX = x.value + index * width + velocityX * glideTime
    const aimY = y.value + velocityY * glideTime
    if (aimY > CLOSING_PULL && aimY > Math.abs(aimX) && !isZoomed) onClose()
    else show(Math.abs(aimX) > width / 2 ? index - Math.sign(aimX) : index)
  }

  const turnPage = (deltaX: number) => {
    if (Date.now() - wheelTurnedAt.current > WHEEL_PAUSE) show(index + Math.sign(deltaX))
    wheelTurnedAt.current = Date.now()
  }

  const row = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }))
  return (
    <GestureHandlerRootView style={styles.screen}>
      <Animated.View style={[styles.screen, row]}>
        {urls.map(
          (url, i) =>
            Math.abs(i - index) < 2 && (
              <View key={i} style={[styles.page, { left: i * width }]}>
                <Picture
                  url={url}
                  isShown={i === index}
                  onTap={onClose}
                  onOverPanning={drag}
                  onRelease={release}
                  onTurnPage={turnPage}
                />
              </View>
            ),
        )}
      </Animated.View>
    </GestureHandlerRootView>
  )
}

interface PictureProps extends Pick<ResumableZoomProps, 'onTap' | 'onOverPanning'> {
  url: string
  isShown: boolean
  onRelease(event: PanGestureEvent, isZoomed: boolean): void
  onTurnPage(deltaX: number): void
}

function Picture({ url, isShown, onRelease, onTurnPage, ...gestures }: PictureProps) {
  const zoom = useRef<ResumableZoomRefType>(null)
  const [uri] = useState(() => genTimeStampSignUrl(url))
  const [isLoading, setLoading] = useState(true)
  const [size, setSize] = useState({ width, height })
  const [isNear, setNear] = useState(false)
  const isZoomed = () => zoom.current?.getState().scale !== 1

  // A phone keeps only as many pixels of a picture as its view has. The one that is looked at closely gets a larger view,
  // which is drawn smaller: for all of them there would be too little memory.
  const longest = Math.max(size.width, size.height) * common.pixelRatio
  const detail = isNear ? Math.min(LARGEST, MOST_PIXELS / longest) : 1

  useEffect(() => {
    if (isShown) return
    zoom.current?.reset()
    setNear(false)
  }, [isShown])

  const followWheel = (turn: WheelTurn) => {
    if (Math.abs(turn.deltaX) > Math.abs(turn.deltaY)) onTurnPage(turn.deltaX)
    else zoomByWheel(zoom, turn)
  }

  return (
    <View style={styles.screen} {...wheel(followWheel)}>
      <ResumableZoom
        ref={zoom}
        extendGestures
        maxScale={LARGEST}
        onPanEnd={(event) => onRelease(event, isZoomed())}
        onGestureEnd={() => setNear(isZoomed())}
        {...gestures}
      >
        {/* A browser would drag the picture itself away. */}
        <View style={[styles.untouched, size]}>
          <Image
            source={uri}
            style={{
              width: size.width * detail,
              height: size.height * detail,
              transform: [{ scale: 1 / detail }],
              transformOrigin: 'top left',
            }}
            contentFit="contain"
            // A phone loads it anew for each size, and each time its shape is rounded otherwise.
            onLoad={({ source }) => isLoading && setSize(fitContainer(source.width / source.height, { width, height }))}
            onLoadEnd={() => setLoading(false)}
          />
        </View>
      </ResumableZoom>
      {isLoading && <LoadingView style={styles.loading} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width },
  untouched: { pointerEvents: 'none' },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent', pointerEvents: 'none' },
})
