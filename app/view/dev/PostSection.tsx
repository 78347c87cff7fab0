import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { type FormPicture, PictureTiles } from '@/components/ui/PictureTiles'
import { TextButton } from '@/components/ui/TextButton'
import { usePost } from '@/components/ui/usePost'
import { settings } from '@/core/settings'
import { TextInput } from '@/core/style/TextInput'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { Specimen } from './Specimen'

const stored: FormPicture = { key: 'stored', url: `${settings.imageUrl}/scene.cupcake.1?750X563` }
const refused: FormPicture = { key: 'refused', localUri: '/no-such-picture.jpg' }

/** Forms with pictures. Their posts go nowhere. */
export function PostSection() {
  const [text, setText] = useState('')
  const [pictures, setPictures] = useState<readonly FormPicture[]>([])
  const [wishes, setWishes] = useState<readonly FormPicture[]>([stored, refused])
  const [isRefusing, setRefusing] = useState(true)
  const [opensPicker, setOpensPicker] = useState(false)

  const submit = usePost({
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
      <Specimen label="PictureTiles and usePost: refused or taken, and with the picker that opens by itself">
        <View style={styles.form}>
          <TextInput
            style={styles.text}
            multiline
            value={text}
            onChangeText={setText}
            placeholder="说点关于美食的点滴…"
          />
          <PictureTiles
            key={String(opensPicker)}
            pictures={pictures}
            onChange={setPictures}
            opensPicker={opensPicker}
          />
          <View style={styles.buttons}>
            <TextButton title="refuse" highlight={isRefusing} onPress={() => setRefusing(!isRefusing)} />
            <TextButton title="picker" highlight={opensPicker} onPress={() => setOpensPicker(!opensPicker)} />
          </View>
        </View>
        <FilledButton title="发布" onPress={submit} />
      </Specimen>
      <Specimen label="PictureTiles in a strip, with a stored and a refused picture">
        <PictureTiles pictures={wishes} onChange={setWishes} isStrip style={styles.strip} />
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({
  form: { padding: 15, gap: 15, backgroundColor: '#fff' },
  text: { height: 80, fontSize: 16 },
  buttons: { flexDirection: 'row', gap: 8 },
  strip: { padding: 15 },
})
