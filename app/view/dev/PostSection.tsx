import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { type FormPicture, MultiImageInput } from '@/components/ui/MultiImageInput'
import { TextButton } from '@/components/ui/TextButton'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import { settings } from '@/core/settings'
import { TextInput } from '@/core/style/TextInput'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { Example } from './Example'

const uploadedPicture: FormPicture = { key: 'stored', url: `${settings.imageUrl}/scene.cupcake.1?750X563` }
const missingPicture: FormPicture = { key: 'refused', localUri: '/no-such-picture.jpg' }

/** Forms for posts with pictures. The pictures are uploaded, but the posts aren't sent. */
export function PostSection() {
  const [text, setText] = useState('')
  const [pictures, setPictures] = useState<readonly FormPicture[]>([])
  const [stripPictures, setStripPictures] = useState<readonly FormPicture[]>([uploadedPicture, missingPicture])
  const [isRefusing, setRefusing] = useState(true)
  const [opensPicker, setOpensPicker] = useState(false)

  const submit = useSubmitPost({
    pictures,
    needsPicture: true,
    async send(urls) {
      await delay(1500)
      message(isRefusing ? '休息一下' : `「${text}」和${urls.length}张图片`)
      return !isRefusing
    },
  })

  return (
    <>
      <Example label="MultiImageInput and useSubmitPost: rejected or saved, with a picker that opens by itself">
        <View style={styles.form}>
          <TextInput
            style={styles.text}
            multiline
            value={text}
            onChangeText={setText}
            placeholder="说点关于美食的点滴…"
          />
          <MultiImageInput
            key={String(opensPicker)}
            pictures={pictures}
            onChange={setPictures}
            opensPickerOnMount={opensPicker}
          />
          <View style={styles.buttons}>
            <TextButton title="refuse" highlight={isRefusing} onPress={() => setRefusing(!isRefusing)} />
            <TextButton title="picker" highlight={opensPicker} onPress={() => setOpensPicker(!opensPicker)} />
          </View>
        </View>
        <FilledButton title="发布" onPress={submit} />
      </Example>
      <Example label="MultiImageInput in a single row, with an uploaded and a rejected picture">
        <MultiImageInput pictures={stripPictures} onChange={setStripPictures} isSingleRow style={styles.strip} />
      </Example>
    </>
  )
}

const styles = StyleSheet.create({
  form: { padding: 15, gap: 15, backgroundColor: '#fff' },
  text: { height: 80, fontSize: 16 },
  buttons: { flexDirection: 'row', gap: 8 },
  strip: { padding: 15 },
})
