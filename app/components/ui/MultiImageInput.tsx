import { memo, useEffect } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { errorHandle } from '@/core/errors/errorHandle'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { imagePicker } from '@/core/upload/imagePicker'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { uniqueNum } from '@/core/util/uniqueNum'
import { ImageInputCell } from './ImageInputCell'

/** A picture that the user has added to a form, or that was loaded with an existing post. */
export interface FormPicture {
  key: string
  /** URI of the file on this device. Not set for pictures of an existing post. */
  localUri?: string
  /** URL on the server, once the picture is uploaded. */
  url?: string
  /** URL of the uploaded picture that this one replaces. */
  replacedUrl?: string
}

type Pictures = readonly FormPicture[]

interface MultiImageInputProps {
  pictures: Pictures
  /**
   * Called with an updater function, like a React state setter. Call this function with the latest pictures, because an
   * upload may have finished since the last render.
   */
  onChange(change: (held: Pictures) => Pictures): void
  /** Opens the image picker on mount. If the user picks nothing there, the page closes. */
  opensPickerOnMount?: boolean
  /** Shows the pictures in a single scrollable row, newest first, instead of a grid. */
  isSingleRow?: boolean
  style?: StyleProp<ViewStyle>
}

const MAX_PICTURES = 9

const createFormPicture = (localUri: string): FormPicture => ({ key: uniqueNum(), localUri })

/**
 * A form input for up to nine pictures. Each is uploaded as soon as the user has picked it. Memoized, so that pictures
 * don't slow down typing in the form's text fields.
 */
export const MultiImageInput = memo(function MultiImageInput(props: MultiImageInputProps) {
  const { pictures, onChange, opensPickerOnMount, isSingleRow, style } = props
  const add = async () => {
    const uris = await imagePicker.openImage(MAX_PICTURES - pictures.length)
    onChange((held) => [...held, ...uris.map(createFormPicture)].slice(0, MAX_PICTURES))
  }
  const change = (key: string, getNext: (picture: FormPicture) => FormPicture) =>
    onChange((held) => held.map((picture) => (picture.key === key ? getNext(picture) : picture)))
  const replace = withPickErrorMessage(async (key: string) => {
    const [uri] = await imagePicker.openImage(1)
    change(key, ({ url, replacedUrl }) => ({ ...createFormPicture(uri), replacedUrl: url || replacedUrl }))
  })

  const screen = useScreenKey()
  // Browsers open a file picker only after a tap, and don't report an error. The page then stays open, and the user
  // taps the "add" button.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only on mount
  useEffect(() => {
    if (opensPickerOnMount) {
      add().catch((error) => {
        errorHandle(error)
        // Don't close another page that has opened meanwhile: a tap on a notification closes the picker, too.
        if (rootNavigator.isFocused(screen)) page.back()
      })
    }
  }, [])

  const tiles = pictures.map(({ key, localUri, url }) => (
    <ImageInputCell
      key={key}
      tileSize={isSingleRow ? undefined : TILE_SIZE}
      image={url}
      localUri={localUri}
      onPress={() => replace(key)}
      onChange={(stored) => change(key, (picture) => ({ ...picture, url: stored }))}
      delOnPress={() => onChange((held) => held.filter((picture) => picture.key !== key))}
    />
  ))
  if (pictures.length < MAX_PICTURES)
    tiles.push(
      <ImageInputCell key="add" tileSize={isSingleRow ? undefined : TILE_SIZE} onPress={withPickErrorMessage(add)} />,
    )

  if (!isSingleRow) return <View style={[styles.rows, style]}>{tiles}</View>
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
})

const TILE_SIZE = rpx(160)

const styles = StyleSheet.create({
  /** Wide enough for three pictures per row. */
  rows: { flexDirection: 'row', flexWrap: 'wrap', width: 3 * (TILE_SIZE + 8) },
  strip: { flexGrow: 0 },
})
