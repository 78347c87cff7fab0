import type { ImageProps } from 'expo-image'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { toPictureUploadOptions } from '@/core/upload/Uploader'
import { useUploaders } from '@/core/upload/useUploaders'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { message } from '@/core/util/message'
import { useStableCallback } from '@/core/util/useStableCallback'
import { usePendingPictures } from './pendingPictures'

export interface ImageInputProps {
  /** URL of the uploaded picture. */
  image?: string
  /** URI of a picture on this device. It's uploaded on mount, unless `image` is set. */
  localUri?: string
  /** Called with the URL of the uploaded picture. The parent must pass it back as `image`. */
  onChange?(url: string): void
  /** With `crop`, the original picture is uploaded as well, and this is called with its URL. */
  onOriginChange?(url: string): void
  onChangeState?(state: 'uploading' | 'uploaded'): void
  /** Called on a tap instead of opening the image picker. */
  onPress?(): void
  crop?: boolean
  /** Height of the crop frame divided by its width. */
  cropScale?: number
  compress?: boolean
  width?: number
  /** Height of the input divided by its width. Only used if `width` is set. */
  scale?: number
  style?: StyleProp<ViewStyle>
  imageInputStyle?: StyleProp<ViewStyle>
  addImageIcon?: ImageProps['source']
  iconImage?: StyleProp<ImageStyle>
  /** Text below the icon while there is no picture. */
  coverTitle?: string
  children?: ReactNode
  ref?: Ref<{ imageOnPress(): void }>
}

/** A picture on this device. If the user has cropped it, `path` is the result and `originPath` the original. */
interface PickedPicture {
  path: string
  originPath?: string
}

/**
 * A form input for one picture, which is uploaded as soon as the user has picked it. A form that is submitted with
 * `useSubmitAfterUploads` waits for the upload.
 */
export function ImageInput(props: ImageInputProps) {
  const { image, localUri, width, scale } = props
  const { upload, isUploading, percent, refused, forget } = useUpload(props)

  const imageOnPress = withPickErrorMessage(async () => {
    if (isUploading) return
    if (props.onPress) props.onPress()
    else upload(await pickPicture(props))
  })
  useImperativeHandle(props.ref, () => ({ imageOnPress }))

  const shown = refused?.path ?? (image || localUri)
  /** False if the upload of the parent's `localUri` has failed: only the parent can remove that picture. */
  const isPickedHere = refused?.path !== localUri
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
          <Text style={[styles.percent, isTooSmallForTwoButtons(props) && styles.smallPercent]}>{percent}%</Text>
        </View>
      )}
      {refused && !isUploading && (
        <View style={styles.layer}>
          <OverlayButton
            title="重新上传"
            icon={pictures.refreshIcon}
            onPress={() => (isPickedHere && isTooSmallForTwoButtons(props) ? imageOnPress() : upload(refused))}
          />
          {isPickedHere && !isTooSmallForTwoButtons(props) && (
            <OverlayButton title="移除图片" icon={images.edit.x} onPress={forget} />
          )}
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

interface OverlayButtonProps {
  title: string
  icon: number
  onPress(): void
}

const OverlayButton = ({ title, icon, onPress }: OverlayButtonProps) => (
  <TouchableOpacity accessibilityLabel={title} style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={styles.buttonIcon} tintColor="#fff" />
  </TouchableOpacity>
)

async function pickPicture({ crop, cropScale = 1, compress }: ImageInputProps): Promise<PickedPicture> {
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

/** One button retries a failed upload, the other removes the picture. */
const isTooSmallForTwoButtons = ({ width = 94 }: ImageInputProps) => width < 94

interface UploadState {
  isUploading: boolean
  /** The last picked picture if its upload failed. It stays visible so that the user can retry. */
  refused?: PickedPicture
}

function useUpload(props: ImageInputProps) {
  const { setUploader } = useUploaders()
  const [state, setState] = useState<UploadState>({ isUploading: false })
  const { isUploading, refused } = state
  const [percent, setPercent] = useState(0)
  const storedUrl = useRef(props.image)

  // When the upload finishes, call the latest callbacks. Older ones may refer to a wrong index, if the parent has moved
  // this input within a list.
  const latest = useRef(props)
  latest.current = props

  const forget = () => setState((held) => ({ ...held, refused: undefined }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: only for a new picture from the parent
  useEffect(() => {
    if (props.image !== storedUrl.current) forget()
  }, [props.image])

  const upload = async (picked: PickedPicture) => {
    const { path, originPath } = picked
    const isPair = !!originPath && !!props.onOriginChange
    let originPercent = 0
    let [url, originUrl] = ['', '']
    const picture = setUploader({
      ...toPictureUploadOptions(path),
      onprogress: (done) => setPercent(isPair ? Math.trunc((done + originPercent) / 2) : done),
      onload(code, text) {
        if (code === 0) url = text
        else message(text)
      },
    })
    const uploads = [picture]
    if (isPair) {
      const origin = setUploader({
        ...toPictureUploadOptions(originPath, path),
        onprogress(done) {
          originPercent = done
        },
        onload(code, text) {
          if (code === 0) originUrl = text
          else message(text)
        },
      })
      uploads.unshift(origin)
    }

    setPercent(0)
    setState({ isUploading: true, refused })
    latest.current.onChangeState?.('uploading')
    const codes = await Promise.all(uploads.map((uploader) => uploader.upload()))
    const isUploaded = codes.every((code) => code === 0)
    // Report a cropped picture only together with its original. Otherwise, if one of the two uploads fails, the form
    // would combine the new picture with the former one.
    if (isUploaded) {
      storedUrl.current = url
      latest.current.onChange?.(url)
      if (isPair) latest.current.onOriginChange?.(originUrl)
    }
    setState({ isUploading: false, refused: isUploaded ? undefined : picked })
    latest.current.onChangeState?.('uploaded')
  }

  const { localUri, image } = props
  // biome-ignore lint/correctness/useExhaustiveDependencies: only on mount; users retry themselves
  useEffect(() => {
    if (localUri && !image) upload({ path: localUri })
  }, [])

  const pending = usePendingPictures()
  const resend = useStableCallback(() => refused && upload(refused))
  // An uploaded picture stays pending until the next render, because only then does the form have the picture's URL. A
  // submitted form is sent as soon as no picture is pending.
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
  /** With a picture, the input is as high as the picture. */
  filled: { height: 'auto', backgroundColor: 'transparent' },
  icon: { width: 50, height: 50 },
  title: { marginTop: 15, fontSize: 12, color: '#999', textAlign: 'center' },
  layer: { ...createDimmedOverlayStyle(0.4), flexDirection: 'row' },
  percent: { fontSize: 20, color: '#fff' },
  smallPercent: { fontSize: 12 },
  button: { padding: 10 },
  buttonIcon: { width: 27, height: 27 },
})
