import { Image } from 'expo-image'
import { type ActionCrop, ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import type { ImagePickerAsset } from 'expo-image-picker'
import { useEffect, useRef } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { CropZoom, type CropZoomRefType } from 'react-native-zoom-toolkit'
import { BusinessError } from '@/core/errors/BusinessError'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { getMouseWheelProps } from '@/platform/mouseWheel'
import { zoomByWheel } from './zoomByWheel'

export interface CropOptions {
  /** The picture is scaled to this size, in pixels, after the user has cropped it. */
  width: number
  height: number
  /** Aspect ratio of the crop frame, e.g. 4 and 3. */
  ratioX: number
  ratioY: number
}

interface CropViewProps extends OverlayProps {
  picture: ImagePickerAsset
  options: CropOptions
  onDone(uri: string): void
  onClose(): void
}

const UNREADABLE_PICTURE_TEXT = '无法打开这张图片，请换一张'

/** Resolves to the URI of the cropped file, and rejects if the user cancels. */
export const cropPicture = (picture: ImagePickerAsset, options: CropOptions) =>
  new Promise<string>((resolve, reject) => {
    // A width of 0 (in browsers) or -1 (on phones) means that the picture couldn't be decoded, e.g. because its format
    // isn't supported.
    if (picture.width <= 0) throw new BusinessError(UNREADABLE_PICTURE_TEXT)
    const cancel = () => reject(new BusinessError())
    overlays.showView({ view: <CropView picture={picture} options={options} onDone={resolve} onClose={cancel} /> })
  })

async function saveCrop({ uri, mimeType }: ImagePickerAsset, area: ActionCrop['crop'], { width, height }: CropOptions) {
  const image = await ImageManipulator.manipulate(uri).crop(area).resize({ width, height }).renderAsync()
  const saved = await image.saveAsync({ format: mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG })
  return saved.uri
}

function CropView({ picture, options, onDone, onClose, _viewNode }: CropViewProps) {
  const zoom = useRef<CropZoomRefType>(null)
  const close = () => overlays.hideView(_viewNode)
  // biome-ignore lint/correctness/useExhaustiveDependencies: called once, on unmount, however the view is closed
  useEffect(() => onClose, [])

  const { ratioX, ratioY } = options
  const width = Math.min(common.size.width, (common.size.height * 0.7 * ratioX) / ratioY)
  const frame = { width, height: (width * ratioY) / ratioX }

  const finish = async () => {
    if (!zoom.current) return
    try {
      onDone(await saveCrop(picture, zoom.current.crop().crop, options))
    } catch (error) {
      // This happens, for example, if the whole picture doesn't fit into the phone's memory.
      console.warn(error)
      message(UNREADABLE_PICTURE_TEXT)
    }
    close()
  }

  return (
    <GestureHandlerRootView style={styles.screen}>
      <View style={styles.picture} {...getMouseWheelProps((turn) => zoomByWheel(zoom, turn))}>
        <CropZoom ref={zoom} cropSize={frame} resolution={picture} OverlayComponent={() => <CropFrame {...frame} />}>
          <Image source={picture.uri} style={styles.fill} />
        </CropZoom>
      </View>
      <View style={styles.buttons}>
        <TouchableOpacity onPress={close}>
          <Text style={styles.button}>取消</Text>
        </TouchableOpacity>
        <TouchableOpacity onPress={finish}>
          <Text style={styles.button}>确定</Text>
        </TouchableOpacity>
      </View>
    </GestureHandlerRootView>
  )
}

/** Width of the semi-transparent border that dims everything around the crop frame. */
const SHADE_WIDTH = common.size.height

const CropFrame = ({ width, height }: { width: number; height: number }) => (
  <View style={[styles.shade, { width: width + 2 * SHADE_WIDTH, height: height + 2 * SHADE_WIDTH }]}>
    <View style={styles.frame} />
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  picture: { flex: 1, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  shade: { borderWidth: SHADE_WIDTH, borderColor: 'rgba(0,0,0,0.6)' },
  frame: { flex: 1, borderWidth: 1, borderColor: '#fff' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: common.bottomSpace },
  button: { padding: 20, fontSize: 16, color: '#fff' },
})
