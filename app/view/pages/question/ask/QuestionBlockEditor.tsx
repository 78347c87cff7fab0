import { type ReactNode, useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { picking } from '@/core/upload/picking'
import { addPictures, type Blocks, type EditorBlock, isPicture, newPicture, removePicture } from './blocks'

interface QuestionBlockEditorProps {
  blocks: Blocks
  /** Changes the blocks held by then, as the setter of a state does: uploads end at any time. */
  onChange(change: (held: Blocks) => Blocks): void
  /** Of the first text. */
  placeholder: string
  /** Called when the user begins to write, and at the end of it. */
  onFocusChange(isFocused: boolean): void
  /** Stands below the blocks. The bar stays where it is, so that a tap on it reaches it whatever comes or goes here. */
  children?: ReactNode
}

/** So many can be picked at a time. */
const MOST_PICTURES = 9

/** Texts with pictures between them. New pictures follow the text that the user has last been in. */
export function QuestionBlockEditor({
  blocks,
  onChange,
  placeholder,
  onFocusChange,
  children,
}: QuestionBlockEditorProps) {
  const lastText = useRef(blocks[0].key)

  const change = (key: string, next: (block: EditorBlock) => EditorBlock) =>
    onChange((held) => held.map((block) => (block.key === key ? next(block) : block)))
  const add = picking(async () => {
    const uris = await imagePicker.openImage(MOST_PICTURES)
    onChange((held) => addPictures(held, uris, lastText.current))
  })
  const replace = picking(async (key: string) => {
    const [uri] = await imagePicker.openImage(1)
    change(key, () => newPicture(uri))
  })

  return (
    <View style={styles.editor}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {blocks.map((block, index) => {
          const { key } = block
          if (isPicture(block)) {
            return (
              <ImageInput
                key={key}
                localUri={block.localUri}
                image={block.url}
                width={WIDTH}
                style={styles.picture}
                onPress={() => replace(key)}
                onChange={(url) => change(key, (held) => ({ ...held, url }))}
              >
                <TouchableOpacity
                  accessibilityLabel="删除图片"
                  style={styles.remove}
                  onPress={() => onChange((held) => removePicture(held, key))}
                >
                  <SignedImage source={images.new.del} style={styles.removeIcon} />
                </TouchableOpacity>
              </ImageInput>
            )
          }
          return (
            <TextInput
              key={key}
              style={styles.text}
              multiline
              placeholder={index ? '请输入文字' : placeholder}
              placeholderTextColor="#999"
              value={block.text}
              onChangeText={(text) => change(key, () => ({ key, text }))}
              onFocus={() => {
                lastText.current = key
                onFocusChange(true)
              }}
              onBlur={() => onFocusChange(false)}
            />
          )
        })}
      </ScrollView>
      {children}
      <Pressable accessibilityRole="button" style={styles.bar} onPress={add}>
        <Text style={styles.upload}>上传图片</Text>
        <SignedImage source={pictures.uploadIcon} style={styles.uploadIcon} tintColor={colors.orangeB} />
      </Pressable>
    </View>
  )
}

const WIDTH = common.size.width - 30

const styles = StyleSheet.create({
  editor: { flex: 1, backgroundColor: '#fff' },
  text: {
    height: 80,
    marginTop: 10,
    marginHorizontal: 15,
    fontSize: 14,
    color: colors.black31,
  },
  picture: { marginTop: 10, marginLeft: 15, borderRadius: 5 },
  remove: { position: 'absolute', top: 0, right: 0, padding: 8 },
  removeIcon: { width: 20, height: 20 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    height: 44,
    marginBottom: common.bottomSpace,
    paddingHorizontal: 15,
  },
  upload: { fontSize: 14, color: colors.orangeB },
  uploadIcon: { width: 25, height: 25 },
})
