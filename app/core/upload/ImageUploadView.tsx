import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useConfirmation } from '@/core/dialog/confirm'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { useOverlayBackHandler } from '@/core/overlay/useOverlayBackHandler'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { toPictureUploadOptions } from './Uploader'
import { useUploaders } from './useUploaders'

const MESSAGE_DELAY_MS = 1000

/** The URL of an uploaded picture, or the server's message if the upload has failed. */
export type UploadResult = { code: 0; data: string } | { code: 1; msg: string }

export interface ImageUploadViewProps extends OverlayProps {
  /** URIs of pictures on this device. */
  images: readonly string[]
  /** Called after each successful upload with the picture's URL. */
  onProgress?(url: string): void
  /** Called when all uploads have ended, with the URLs of the successful ones. Called again after a retry. */
  onSuccess?(urls: string[]): void
  onFinish?(results: UploadResult[]): void
}

const getUploadedUrls = (results: UploadResult[]) => results.flatMap((result) => (result.code === 0 ? result.data : []))

/** Full-screen view that uploads pictures one after another and shows the progress. Closing it cancels the uploads. */
export function ImageUploadView({ _viewNode, ...batch }: ImageUploadViewProps) {
  const { percent, results, retry } = useBatchUpload(batch)
  const total = batch.images.length
  const stored = getUploadedUrls(results)
  const waiting = total - results.length
  const failed = results.length - stored.length

  const ask = useConfirmation(waiting > 0)
  const finish = async () => {
    if (waiting && !(await ask(`还有${waiting}张图片未上传完成，确定退出？`))) return
    if (!waiting && failed) message(`有${failed}张图片上传失败。`)
    overlays.hideView(_viewNode)
  }
  useOverlayBackHandler(finish)

  return (
    <View style={styles.screen}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.pictures}>
        {stored.map((url, index) => (
          <ScaleImage key={index} image={url} width={PICTURE_SIZE} scale={1} style={styles.picture} />
        ))}
      </ScrollView>
      <Text style={[styles.percent, styles.current]}>{percent}%</Text>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
      <Text style={styles.count}>
        {stored.length}/{total}
      </Text>
      <View style={styles.retry}>
        {!waiting && failed > 0 && (
          <TouchableOpacity onPress={retry}>
            <Text style={styles.percent}>{failed}张图片上传失败，点击重试</Text>
          </TouchableOpacity>
        )}
      </View>
      <TouchableOpacity style={styles.button} onPress={finish}>
        <Text style={styles.buttonText}>完成</Text>
      </TouchableOpacity>
    </View>
  )
}

function useBatchUpload({ images, onProgress, onSuccess, onFinish }: ImageUploadViewProps) {
  const { setUploader } = useUploaders()
  const [percent, setPercent] = useState(0)
  const [results, setResults] = useState<UploadResult[]>([])
  const isOpen = useRef(true)
  const showDelayedMessage = useDelayedMessage()

  /**
   * Uploads all pictures that have no result yet. `former` contains the results of earlier attempts, in the order of
   * the pictures.
   */
  const uploadRest = async (former: (UploadResult | undefined)[]) => {
    const done = images.map((_, index) => former[index])
    const show = () => setResults(done.filter((result) => result !== undefined))
    show()
    for (const [index, uri] of images.entries()) {
      if (done[index]) continue
      const uploader = setUploader({
        ...toPictureUploadOptions(uri),
        onprogress: setPercent,
        onload(code, text) {
          done[index] = code === 0 ? { code, data: text } : { code, msg: text }
          if (!isOpen.current) return
          if (code === 0) onProgress?.(text)
          else showDelayedMessage(text)
        },
      })
      await uploader.upload()
      if (!isOpen.current) return
      setPercent(100)
      show()
    }
    const all = done as UploadResult[]
    onSuccess?.(getUploadedUrls(all))
    onFinish?.(all)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: uploads the initial pictures once
  useEffect(() => {
    isOpen.current = true
    uploadRest([])
    return () => {
      isOpen.current = false
    }
  }, [])

  const retry = () => uploadRest(results.map((result) => (result.code === 0 ? result : undefined)))
  return { percent, results, retry }
}

/**
 * Returns a function that shows a message after one second. If there are several messages in that time, only the last
 * one is shown.
 */
function useDelayedMessage() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latest = useRef('')
  useEffect(() => () => clearTimeout(timer.current), [])
  return (text: string) => {
    latest.current = text || latest.current
    timer.current ??= setTimeout(() => {
      timer.current = undefined
      message(latest.current)
      latest.current = ''
    }, MESSAGE_DELAY_MS)
  }
}

const PICTURE_SIZE = (common.size.width - 60 - 16) / 3
const PROGRESS_BAR_WIDTH = 200
const blue = common.color.blueColor

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: '#fff' },
  scroll: { flex: 1, alignSelf: 'stretch', marginTop: 75 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: 8 },
  picture: { marginLeft: 15, marginBottom: 15, borderRadius: 4 },
  percent: { fontSize: 12, color: blue, textAlign: 'center' },
  current: { marginTop: 45 },
  track: {
    marginTop: 8,
    width: PROGRESS_BAR_WIDTH,
    height: 4,
    borderRadius: 2,
    backgroundColor: '#d8d8d8',
    overflow: 'hidden',
  },
  bar: { height: 4, borderRadius: 2, backgroundColor: blue },
  count: { marginTop: 15, fontSize: 14, color: '#000', textAlign: 'center' },
  retry: { height: 70, justifyContent: 'center' },
  button: {
    marginBottom: 50,
    width: 100,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: blue,
  },
  buttonText: { fontSize: 16, color: '#fff' },
})
