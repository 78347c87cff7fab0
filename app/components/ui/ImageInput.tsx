import type { ImageProps } from 'expo-image'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { picking } from '@/core/upload/picking'
import { pictureUpload } from '@/core/upload/Uploader'
import { useUploaders } from '@/core/upload/useUploaders'
import { message } from '@/core/util/message'
import { useStable } from '@/core/util/useStable'
import { usePendingPictures } from './pendingPictures'

export interface ImageInputProps {
  /** The address of a stored picture. */
  image?: string
  /** The address of a picture on this device. It is uploaded when the tile appears, unless there is an `image`. */
  localUri?: string
  /** Receives the address of the picture once it is stored; the owner passes it back as `image`. */
  onChange?(url: string): void
  /** With `crop`: the whole picture is stored too, and its address arrives here. */
  onOriginChange?(url: string): void
  onChangeState?(state: 'uploading' | 'uploaded'): void
  /** Takes the place of picking. */
  onPress?(): void
  crop?: boolean
  /** Height by width of the crop frame. */
  cropScale?: number
  compress?: boolean
  width?: number
  /** Height by width of the tile. */
  scale?: number
  style?: StyleProp<ViewStyle>
  imageInputStyle?: StyleProp<ViewStyle>
  addImageIcon?: ImageProps['source']
  iconImage?: StyleProp<ImageStyle>
  /** The text below the icon of the empty tile. */
  coverTitle?: string
  children?: ReactNode
  ref?: Ref<{ imageOnPress(): void }>
}

/** A picture on this device; `originPath` is the whole one when `path` is cut out of it. */
interface Picked {
  path: string
  originPath?: string
}

/** A tile of a form that takes one picture and uploads it at once. The form waits for it by itself: see `useFinish`. */
export function ImageInput(props: ImageInputProps) {
  const { image, localUri, width, scale } = props
  const { upload, isUploading, percent, refused, forget } = useUpload(props)

  const imageOnPress = picking(async () => {
    if (isUploading) return
    if (props.onPress) props.onPress()
    else upload(await pick(props))
  })
  useImperativeHandle(props.ref, () => ({ imageOnPress }))

  const shown = refused?.path ?? (image || localUri)
  /** The tile has picked it by itself. One that the form has handed over is removed by the form. */
  const isOwn = refused?.path !== localUri
  const tile = StyleSheet.flatten([
    styles.tile,
    props.style,
    width && scale ? { height: width * scale } : undefined,
    props.imageInputStyle,
    width ? { width } : undefined,
  ])

  return (
    <TouchableOpacity
      accessibilityLabel={shown ? '更换图片' : (props.coverTitle ?? '添加图片')}
      style={[tile, shown && styles.filled]}
      disabled={isUploading}
      onPress={imageOnPress}
    >
      {shown ? (
        <ScaleImage
          image={shown}
          width={width}
          scale={scale}
          scaleMode
          style={{ width: '100%', height: tile.height }}
        />
      ) : (
        !isUploading && <AddIcon {...props} />
      )}
      {isUploading && (
        <View style={styles.layer}>
          <Text style={[styles.percent, isSmall(props) && styles.smallPercent]}>{percent}%</Text>
        </View>
      )}
      {refused && !isUploading && (
        <View style={styles.layer}>
          <LayerButton
            title="重新上传"
            icon={pictures.refreshIcon}
            onPress={() => (isOwn && isSmall(props) ? imageOnPress() : upload(refused))}
          />
          {isOwn && !isSmall(props) && <LayerButton title="移除图片" icon={images.edit.x} onPress={forget} />}
        </View>
      )}
      {props.children}
    </TouchableOpacity>
  )
}

const AddIcon = ({ addImageIcon, iconImage, coverTitle }: ImageInputProps) => (
  <>
    <SignedImage
      source={addImageIcon ?? images.edit.camera}
      tintColor={addImageIcon ? undefined : '#c8c8c8'}
      contentFit="contain"
      style={[styles.icon, iconImage]}
    />
    {coverTitle && <Text style={styles.title}>{coverTitle}</Text>}
  </>
)

interface LayerButtonProps {
  title: string
  icon: number
  onPress(): void
}

const LayerButton = ({ title, icon, onPress }: LayerButtonProps) => (
  <TouchableOpacity accessibilityLabel={title} style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={styles.buttonIcon} tintColor="#fff" />
  </TouchableOpacity>
)

async function pick({ crop, cropScale = 1, compress }: ImageInputProps): Promise<Picked> {
  if (!crop) {
    const [path] = await imagePicker.openImage(1, undefined, compress)
    return { path }
  }
  const { width } = common.size
  const height = width * cropScale
  const frame = {
    width: Math.trunc(2 * width),
    height: Math.trunc(2 * height),
    ratioX: Math.trunc(width),
    ratioY: Math.trunc(height),
  }
  const [picture] = await imagePicker.openImage(1, frame, compress)
  return picture
}

/** Two of the layer's buttons don't fit in. */
const isSmall = ({ width = 94 }: ImageInputProps) => width < 94

interface UploadState {
  isUploading: boolean
  /** What the service has not taken stays in the tile, to be sent again. */
  refused?: Picked
}

function useUpload(props: ImageInputProps) {
  const { setUploader } = useUploaders()
  const [state, setState] = useState<UploadState>({ isUploading: false })
  const { isUploading, refused } = state
  const [percent, setPercent] = useState(0)
  const storedUrl = useRef(props.image)

  // The owner may have moved the tile in its list by the time the picture is stored.
  const latest = useRef(props)
  latest.current = props

  const forget = () => setState((held) => ({ ...held, refused: undefined }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: another picture has taken its place
  useEffect(() => {
    if (props.image !== storedUrl.current) forget()
  }, [props.image])

  const upload = async (picked: Picked) => {
    const { path, originPath } = picked
    const isPair = !!originPath && !!props.onOriginChange
    let originPercent = 0
    const picture = setUploader({
      ...pictureUpload(path),
      onprogress: (done) => setPercent(isPair ? Math.trunc((done + originPercent) / 2) : done),
      onload(code, text) {
        if (code !== 0) return message(text)
        storedUrl.current = text
        latest.current.onChange?.(text)
      },
    })
    const uploads = [picture]
    if (isPair) {
      const origin = setUploader({
        ...pictureUpload(originPath, path),
        onprogress(done) {
          originPercent = done
        },
        onload: (code, text) => (code === 0 ? latest.current.onOriginChange?.(text) : message(text)),
      })
      uploads.unshift(origin)
    }

    setPercent(0)
    setState({ isUploading: true, refused })
    latest.current.onChangeState?.('uploading')
    const codes = await Promise.all(uploads.map((uploader) => uploader.upload()))
    setState({ isUploading: false, refused: codes.every((code) => code === 0) ? undefined : picked })
    latest.current.onChangeState?.('uploaded')
  }

  const { localUri, image } = props
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second try is up to the user
  useEffect(() => {
    if (localUri && !image) upload({ path: localUri })
  }, [])

  const pending = usePendingPictures()
  const resend = useStable(() => refused && upload(refused))
  // By now the form has been drawn with the address of a picture that is stored.
  useEffect(() => {
    if (state.isUploading || state.refused) return pending.add(resend, state.isUploading)
  }, [state, pending, resend])

  return { upload, isUploading, percent, refused, forget }
}

const styles = StyleSheet.create({
  tile: {
    width: common.size.width,
    height: common.size.width / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: common.color.backgroundColor,
  },
  /** As high as its picture. */
  filled: { height: 'auto', backgroundColor: 'transparent' },
  icon: { width: 50, height: 50 },
  title: { marginTop: 15, fontSize: 12, color: '#999', textAlign: 'center' },
  layer: { ...dimLayer(0.4), flexDirection: 'row' },
  percent: { fontSize: 20, color: '#fff' },
  smallPercent: { fontSize: 12 },
  button: { padding: 10 },
  buttonIcon: { width: 27, height: 27 },
})
