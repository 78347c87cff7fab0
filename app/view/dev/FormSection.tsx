/*
 * Renders menu rows, image inputs, selectors and countdowns for the `forms` entry of the `/dev`
 * page. The inputs are controlled: each gets its value from state here, and its `onChange` stores
 * the new one. Some menu rows open a picture preview, an upload or the address form above the
 * page. The countdown times are fixed when the section mounts, so later renders don't move them.
 */
import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressForm } from '@/components/ui/AddressForm'
import { CountdownTimer } from '@/components/ui/CountdownTimer'
import { ImageInput } from '@/components/ui/ImageInput'
import { ImageInputCell } from '@/components/ui/ImageInputCell'
import { MenuCell } from '@/components/ui/MenuCell'
import { SingleSelector } from '@/components/ui/SingleSelector'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { HOST } from '@/core/router/hosts'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { format } from '@/core/util/dates'
import { toImmutable } from '@/core/util/immutable'
import { Example } from './Example'

/**
 * A landscape, a portrait and a square picture, to show how the components treat different
 * proportions.
 */
const pictureUrls = ['cupcake.1?750X563', 'bread.2?563X750', 'cookie.3?750X750'].map(
  (name) => `${HOST}/cdn/scene.${name}`,
)
const colorNames = List(['红色', '绿色', '蓝色'])
const lessonModes = toImmutable([
  { title: '分段语音播放', detail: '分段式语音播放，让你教学起来更轻松' },
  { title: '视频直播', detail: '适合边做边讲的课程' },
])
/**
 * The three pictures twice, giving six medals. `medalId` comes from the index, 0 to 5, so the ids
 * stay unique although the pictures repeat.
 */
const medals = toImmutable([...pictureUrls, ...pictureUrls].map((image, medalId) => ({ medalId, image })))

/** Returns the time in `seconds` from now, in the server's format, e.g. "2026-01-02 08:00:00". */
const formatTimeFromNow = (seconds: number) => format(new Date(Date.now() + seconds * 1000), 'yyyy-MM-dd hh:mm:ss')

const previewPictures = () =>
  dialog.previewImage(
    pictureUrls.map((url) => ({ url })),
    1,
    true,
  )

export function FormSection() {
  const [cover, setCover] = useState('')
  // One slot per ImageInputCell, where an empty string means no picture. Deleting writes the empty
  // string back and doesn't remove the slot, so there are always three cells and their index
  // remains a stable key.
  const [pictures, setPictures] = useState([pictureUrls[0], '', ''])
  // Starts at the second word, '绿色', so the selector shows a choice other than the first.
  const [word, setWord] = useState(1)
  const [mode, setMode] = useState(0)
  // The initializer function runs only on mount. Calculated during each render, `soon` would move
  // on to ten seconds from then whenever another input changed, and its countdown would never
  // reach the start. The end is 93,784 seconds away: 1 day, 2 hours, 3 minutes and 4 seconds, so
  // every unit has a value of its own.
  const [times] = useState(() => ({
    now: formatTimeFromNow(0),
    soon: formatTimeFromNow(10),
    end: formatTimeFromNow(93_784),
  }))
  // Works on the latest array, not the one from the render that created the handler, so two
  // uploads that finish close together don't undo each other. `with` returns a copy, which React
  // needs to notice the change: index 1 and 'b' turn ['a', '', ''] into ['a', 'b', '']. It throws
  // for an index outside the array.
  const change = (index: number, url: string) => setPictures((latest) => latest.with(index, url))

  return (
    <>
      <Example label="MenuCell: opens previewImage, openImageUpload and AddressForm">
        <MenuCell title="预览" image={images.new.visit} badge={3} rightIcon bottomBorder onPress={previewPictures} />
        <MenuCell
          title="上传"
          rightIcon
          bottomBorder
          onPress={withPickErrorMessage(() => dialog.openImageUpload({}))}
        />
        <MenuCell title="地址" rightIcon bottomBorder onPress={() => page.showView(<AddressFormExample />)} />
        <MenuCell title="勋章" medalData={medals} rightIcon bottomBorder />
        <MenuCell title="手机" content={<Text>未绑定</Text>} />
      </Example>
      <Example label="ImageInput: with a crop frame">
        <ImageInput
          image={cover}
          onChange={setCover}
          crop
          cropScale={530 / 690}
          width={common.size.width}
          coverTitle="+食谱封面"
        />
      </Example>
      <Example label="ImageInputCell">
        <View style={styles.row}>
          {pictures.map((image, index) => (
            <ImageInputCell
              key={index}
              image={image}
              onChange={(url) => change(index, url)}
              delOnPress={() => change(index, '')}
            />
          ))}
        </View>
      </Example>
      <Example label="SingleSelector: words, radio rows">
        <SingleSelector itemsData={colorNames} selectedIndex={word} onChange={(_, index) => setWord(index)} />
        <SingleSelector circle itemsData={lessonModes} selectedIndex={mode} onChange={(_, index) => setMode(index)} />
      </Example>
      <Example label="CountdownTimer: begun, about to begin">
        <CountdownTimer beginTime={times.now} endTime={times.end} style={styles.row} />
        <CountdownTimer beginTime={times.soon} endTime={times.end} style={styles.row} />
      </Example>
    </>
  )
}

/**
 * `back` hides the view whose id arrived as `_viewNode`, which is why the form is wrapped in a
 * component that can receive this prop. Confirming shows a message but doesn't hide the form.
 */
const AddressFormExample = ({ _viewNode }: { _viewNode?: number }) => (
  <AddressForm receiver="小麦" confirm={() => dialog.message('已保存')} back={() => page.hideView(_viewNode)} />
)

const styles = StyleSheet.create({ row: { marginLeft: 15, marginBottom: 10, flexDirection: 'row' } })
