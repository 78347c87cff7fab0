import { VideoView } from 'expo-video'
import { type ReactNode, useRef, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { images } from '@/core/style/images'
import { useExclusivePlayer } from './useExclusivePlayer'

interface LiveVideoPlayerProps {
  uri: string
  /** Whether `uri` is a web page with its own video player. */
  isIframe?: boolean
  /** URL of the image that is shown while the video isn't playing. */
  thumbnail?: string
  width: number
  /** Height divided by width. */
  scale?: number
}

/** A video file, which isn't loaded until the user taps play, or a web page with its own video player. */
export const LiveVideoPlayer = ({ isIframe, ...props }: LiveVideoPlayerProps) =>
  isIframe ? <IframePlayer {...props} /> : <VideoFilePlayer key={props.uri} {...props} />

function VideoFilePlayer(props: LiveVideoPlayerProps) {
  const [isOpen, setOpen] = useState(false)
  /** Position where the video continues, in milliseconds. */
  const [startTime, setStartTime] = useState(0)
  if (!isOpen) return <VideoBox {...props} isPlaying={false} onPress={() => setOpen(true)} />
  const close = (next: number) => {
    setStartTime(next)
    setOpen(false)
  }
  return <ActiveVideoPlayer {...props} startTime={startTime} onClose={close} />
}

interface ActiveVideoPlayerProps extends LiveVideoPlayerProps {
  startTime: number
  onClose(time: number): void
}

function ActiveVideoPlayer({ startTime, onClose, ...props }: ActiveVideoPlayerProps) {
  const time = useRef(startTime)
  const handleTimeChange = ({ currentTime }: { currentTime: number }) => {
    time.current = currentTime
  }
  const media = useExclusivePlayer({ uri: props.uri, initialTime: startTime }, handleTimeChange, () =>
    // Unmount this player when another one starts or another screen opens: phones don't have enough memory to keep the
    // players of all videos in a lesson.
    onClose(media.hasEnded ? 0 : time.current),
  )
  return (
    <VideoBox {...props} {...media} onPress={media.toggle}>
      <VideoView
        ref={media.view}
        player={media.player}
        nativeControls={false}
        contentFit="contain"
        // On Android, the default surface type doesn't move along when the list scrolls.
        surfaceType="textureView"
        style={styles.video}
        onFirstFrameRender={media.handleFirstFrame}
      />
    </VideoBox>
  )
}

interface VideoBoxProps extends LiveVideoPlayerProps {
  isPlaying: boolean
  isLoading?: boolean
  /** Whether the player already shows a frame of the video, so that the thumbnail isn't needed anymore. */
  isFrameVisible?: boolean
  onPress(): void
  children?: ReactNode
}

function VideoBox(props: VideoBoxProps) {
  const { isPlaying, isLoading, isFrameVisible, onPress, thumbnail, width, scale = 1, children } = props
  return (
    <Pressable
      accessibilityLabel={isPlaying ? '暂停视频' : '播放视频'}
      style={({ pressed }) => [styles.box, { width, height: width * scale }, pressed && styles.pressed]}
      // On phones, the video view would otherwise handle touches itself, and report wrong coordinates.
      pointerEvents="box-only"
      onPress={onPress}
    >
      {children}
      <View style={styles.layer}>
        {thumbnail && !(isPlaying && isFrameVisible) ? (
          <ScaleImage image={thumbnail} width={width} scale={scale} style={styles.thumbnail} />
        ) : null}
        {isLoading && <ActivityIndicator color="#fff" size="large" />}
        {!isPlaying && <SignedImage source={images.video.play} tintColor="#fff" style={styles.icon} />}
      </View>
    </Pressable>
  )
}

/** Converts a URL to HTTPS. Some URLs from the server have no protocol, and players only load over HTTPS. */
export const toHttpsUrl = (address: string) => address.replace(/^(http:)?\/\//i, 'https://')

const escapeAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;')

function IframePlayer({ uri, width, scale = 1 }: LiveVideoPlayerProps) {
  const height = width * scale
  const src = escapeAttribute(toHttpsUrl(uri))
  const html = `<iframe src="${src}" width="${width}" height="${height}" frameborder="0" allowfullscreen></iframe>`
  return (
    <View style={[styles.box, { width, height }]}>
      <HtmlWebView html={html} width={width} autoHeight={false} style={{ width, height }} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { borderRadius: 6, backgroundColor: '#000', overflow: 'hidden' },
  pressed: { opacity: 0.5 },
  video: { width: '100%', height: '100%' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  thumbnail: { position: 'absolute', borderRadius: 6 },
  icon: { width: 50, height: 50 },
})
