import { useEffect } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { errorHandle } from '@/core/errors/errorHandle'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { imagePicker } from '@/core/upload/imagePicker'
import { picking } from '@/core/upload/picking'
import { uniqueNum } from '@/core/util/uniqueNum'
import { ImageInputCell } from './ImageInputCell'

/** A picture of a form. */
export interface FormPicture {
  key: string
  /** Where it lies on this device; absent on one that was posted before. */
  localUri?: string
  /** Where the service has stored it; absent until then. */
  url?: string
  /** The stored one that it is to replace. */
  former?: string
}

type Pictures = readonly FormPicture[]

interface PictureTilesProps {
  pictures: Pictures
  /** Changes the pictures held by then, as the setter of a state does: uploads end at any time. */
  onChange(change: (held: Pictures) => Pictures): void
  /** The picker opens by itself with the tiles. Who then picks nothing leaves the page. */
  opensPicker?: boolean
  /** All in one line, the newest first. */
  isStrip?: boolean
  style?: StyleProp<ViewStyle>
}

const MOST = 9

const toPicture = (localUri: string): FormPicture => ({ key: uniqueNum(), localUri })

/** Takes up to nine pictures for a post, and uploads each at once. */
export function PictureTiles({ pictures, onChange, opensPicker, isStrip, style }: PictureTilesProps) {
  const add = async () => {
    const uris = await imagePicker.openImage(MOST - pictures.length)
    onChange((held) => [...held, ...uris.map(toPicture)].slice(0, MOST))
  }
  const change = (key: string, getNext: (picture: FormPicture) => FormPicture) =>
    onChange((held) => held.map((picture) => (picture.key === key ? getNext(picture) : picture)))
  const replace = picking(async (key: string) => {
    const [uri] = await imagePicker.openImage(1)
    change(key, ({ url, former }) => ({ ...toPicture(uri), former: url || former }))
  })

  // A browser opens no picker without a tap before it, and doesn't tell: the page stays with its tile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (opensPicker) {
      add().catch((error) => {
        errorHandle(error)
        page.back()
      })
    }
  }, [])

  const tiles = pictures.map(({ key, localUri, url }) => (
    <ImageInputCell
      key={key}
      side={isStrip ? undefined : SIDE}
      image={url}
      localUri={localUri}
      onPress={() => replace(key)}
      onChange={(stored) => change(key, (picture) => ({ ...picture, url: stored }))}
      delOnPress={() => onChange((held) => held.filter((picture) => picture.key !== key))}
    />
  ))
  if (pictures.length < MOST)
    tiles.push(<ImageInputCell key="add" side={isStrip ? undefined : SIDE} onPress={picking(add)} />)

  if (!isStrip) return <View style={[styles.rows, style]}>{tiles}</View>
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, style]}
    >
      {tiles.reverse()}
    </ScrollView>
  )
}

const SIDE = rpx(160)

const styles = StyleSheet.create({
  /** Three to a row. */
  rows: { flexDirection: 'row', flexWrap: 'wrap', width: 3 * (SIDE + 8) },
  strip: { flexGrow: 0 },
})
