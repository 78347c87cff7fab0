import { VideoView } from 'expo-video'
import { type ReactNode, useRef, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { images } from '@/core/style/images'
import { useMedia } from './useMedia'

interface LiveVideoPlayerProps {
  uri: string
  /** The address is that of a page with a player of its own. */
  isIframe?: boolean
  /** Shown while the video is paused. */
  thumbnail?: string
  width: number
  /** Height by width. */
  scale?: number
}

/** A video in a list: a tap plays it, the next one pauses it. */
export const LiveVideoPlayer = ({ isIframe, ...props }: LiveVideoPlayerProps) =>
  isIframe ? <PlayerPage {...props} /> : <Video key={props.uri} {...props} />

function Video(props: LiveVideoPlayerProps) {
  const [isOpen, setOpen] = useState(false)
  /** Where it goes on, in milliseconds. */
  const [place, setPlace] = useState(0)
  if (!isOpen) return <VideoBox {...props} isPlaying={false} onPress={() => setOpen(true)} />
  const close = (next: number) => {
    setPlace(next)
    setOpen(false)
  }
  return <OpenVideo {...props} place={place} onClose={close} />
}

interface OpenVideoProps extends LiveVideoPlayerProps {
  place: number
  onClose(place: number): void
}

function OpenVideo({ place, onClose, ...props }: OpenVideoProps) {
  const time = useRef(place)
  const follow = ({ currentTime }: { currentTime: number }) => {
    time.current = currentTime
  }
  const media = useMedia({ uri: props.uri, initialTime: place }, follow, () =>
    // What the players of all films of a lesson keep would be too much for a phone.
    onClose(media.hasEnded ? 0 : time.current),
  )
  return (
    <VideoBox {...props} {...media} onPress={media.toggle}>
      <VideoView
        ref={media.view}
        player={media.player}
        nativeControls={false}
        contentFit="contain"
        // The other kind of surface does not move with the list.
        surfaceType="textureView"
        style={styles.video}
        onFirstFrameRender={media.showFrame}
      />
    </VideoBox>
  )
}

interface VideoBoxProps extends LiveVideoPlayerProps {
  isPlaying: boolean
  isLoading?: boolean
  /** There is a picture of its own to see. */
  isSeen?: boolean
  onPress(): void
  children?: ReactNode
}

function VideoBox(props: VideoBoxProps) {
  const { isPlaying, isLoading, isSeen, onPress, thumbnail, width, scale = 1, children } = props
  return (
    <Pressable
      accessibilityLabel={isPlaying ? '暂停视频' : '播放视频'}
      style={({ pressed }) => [styles.box, { width, height: width * scale }, pressed && styles.pressed]}
      // A phone's video takes touches for itself, and tells them with a wrong place.
      pointerEvents="box-only"
      onPress={onPress}
    >
      {children}
      <View style={styles.layer}>
        {thumbnail && !(isPlaying && isSeen) ? (
          <ScaleImage image={thumbnail} width={width} scale={scale} style={styles.thumbnail} />
        ) : null}
        {isLoading && <ActivityIndicator color="#fff" size="large" />}
        {!isPlaying && <SignedImage source={images.video.play} tintColor="#fff" style={styles.icon} />}
      </View>
    </Pressable>
  )
}

/** The service's own addresses lack the protocol at times. Players load over a safe connection alone. */
export const toSafeAddress = (address: string) => address.replace(/^(http:)?\/\//i, 'https://')

const toAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;')

function PlayerPage({ uri, width, scale = 1 }: LiveVideoPlayerProps) {
  const height = width * scale
  const src = toAttribute(toSafeAddress(uri))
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
