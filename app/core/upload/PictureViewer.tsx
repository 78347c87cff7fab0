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
import { RetryingImage } from '@/core/image/RetryingImage'
import { genTimeStampSignUrl } from '@/core/image/signatures'
import { common } from '@/core/style/common'
import { getMouseWheelProps, type MouseWheelEvent } from '@/platform/mouseWheel'
import { zoomByWheel } from './zoomByWheel'

const { width, height } = common.size

/**
 * A swipe counts as if the finger had moved on at its final speed for this time, in seconds. So a short, fast swipe is
 * enough to change the picture.
 */
const SWIPE_GLIDE_SECONDS = 0.3
/** Minimum length of a downward swipe that closes the viewer, in points. */
const MIN_CLOSING_SWIPE = 150
const MAX_ZOOM = 3
/** Maximum width and height of a picture in pixels: some phones don't draw larger ones. */
const MAX_SIDE_PIXELS = 4096
/**
 * Wheel events that follow each other within this time, in ms, count as one turn of the wheel, and change the picture
 * only once.
 */
const MAX_WHEEL_EVENT_GAP_MS = 150

interface PictureViewerProps {
  urls: readonly string[]
  index: number
  onChange(index: number): void
  onClose(): void
}

/**
 * A row of pictures, of which one fills the screen. Zooms by pinch, double tap or mouse wheel. A tap or a downward
 * swipe closes the viewer.
 */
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

  /** Called while a picture is dragged beyond its edge: moves the whole row by that distance. */
  const drag = (pulledX: number, pulledY: number) => {
    'worklet'
    x.value = pulledX - index * width
    y.value = pulledY
  }

  const release = ({ velocityX, velocityY }: PanGestureEvent, isZoomed: boolean) => {
    // Ignore the speed if the picture is zoomed in: a quick pan across it shouldn't switch to the next one.
    const glideTime = isZoomed ? 0 : SWIPE_GLIDE_SECONDS
    const aimX = x.value + index * width + velocityX * glideTime
    const aimY = y.value + velocityY * glideTime
    if (aimY > MIN_CLOSING_SWIPE && aimY > Math.abs(aimX) && !isZoomed) onClose()
    else show(Math.abs(aimX) > width / 2 ? index - Math.sign(aimX) : index)
  }

  const turnPage = (deltaX: number) => {
    if (Date.now() - wheelTurnedAt.current > MAX_WHEEL_EVENT_GAP_MS) show(index + Math.sign(deltaX))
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
                <ZoomablePicture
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

function ZoomablePicture({ url, isShown, onRelease, onTurnPage, ...gestures }: PictureProps) {
  const zoom = useRef<ResumableZoomRefType>(null)
  const [uri] = useState(() => genTimeStampSignUrl(url))
  const [isLoading, setLoading] = useState(true)
  const [size, setSize] = useState({ width, height })
  const [needsDetail, setNeedsDetail] = useState(false)
  const isZoomed = () => zoom.current?.getState().scale !== 1

  // Phones decode a picture only at the size of its view. So a zoomed picture gets a larger view, scaled down to the
  // same size on screen, to show more detail. Doing that for all pictures would take too much memory.
  const longest = Math.max(size.width, size.height) * common.pixelRatio
  const detail = needsDetail ? Math.min(MAX_ZOOM, MAX_SIDE_PIXELS / longest) : 1

  useEffect(() => {
    if (isShown) return
    zoom.current?.reset()
    setNeedsDetail(false)
  }, [isShown])

  const followWheel = (turn: MouseWheelEvent) => {
    if (Math.abs(turn.deltaX) > Math.abs(turn.deltaY)) onTurnPage(turn.deltaX)
    else zoomByWheel(zoom, turn)
  }

  return (
    <View style={styles.screen} {...getMouseWheelProps(followWheel)}>
      <ResumableZoom
        ref={zoom}
        extendGestures
        maxScale={MAX_ZOOM}
        onPanEnd={(event) => onRelease(event, isZoomed())}
        onGestureEnd={() => setNeedsDetail(isZoomed())}
        {...gestures}
      >
        {/* Ignores pointer events: a browser would otherwise start to drag and drop the image. */}
        <View style={[styles.untouched, size]}>
          <RetryingImage
            source={uri}
            style={{
              width: size.width * detail,
              height: size.height * detail,
              transform: [{ scale: 1 / detail }],
              transformOrigin: 'top left',
            }}
            contentFit="contain"
            // Set the size only after the first load: phones load the picture again whenever its view changes its size,
            // and then report a slightly different aspect ratio, due to rounding.
            onLoad={({ source }) => {
              if (isLoading) setSize(fitContainer(source.width / source.height, { width, height }))
              setLoading(false)
            }}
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
