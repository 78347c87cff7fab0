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
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import {
  addPictures,
  createPictureBlock,
  type EditorBlock,
  type EditorBlocks,
  isPicture,
  removePicture,
} from './blocks'

interface QuestionBlockEditorProps {
  blocks: EditorBlocks
  /**
   * Called with a function that returns the new blocks, like the setter of `useState`. Apply it to the latest blocks,
   * not to those of the last render: uploads can change them at any time.
   */
  onChange(change: (latestBlocks: EditorBlocks) => EditorBlocks): void
  /** Placeholder of the first text field. */
  placeholder: string
  onFocusChange(isFocused: boolean): void
  /**
   * Shown between the blocks and the upload button. The button is at the bottom of the screen, so it doesn't move when
   * this content appears or disappears.
   */
  children?: ReactNode
}

const MAX_PICTURES_PER_PICK = 9

/**
 * Editor for text fields with pictures between them. New pictures are inserted below the text field that was focused
 * last.
 */
export function QuestionBlockEditor({
  blocks,
  onChange,
  placeholder,
  onFocusChange,
  children,
}: QuestionBlockEditorProps) {
  const lastFocusedTextKey = useRef(blocks[0].key)

  const updateBlock = (key: string, next: (block: EditorBlock) => EditorBlock) =>
    onChange((held) => held.map((block) => (block.key === key ? next(block) : block)))
  const pickNewPictures = withPickErrorMessage(async () => {
    const uris = await imagePicker.openImage(MAX_PICTURES_PER_PICK)
    onChange((held) => addPictures(held, uris, lastFocusedTextKey.current))
  })
  const replacePicture = withPickErrorMessage(async (key: string) => {
    const [uri] = await imagePicker.openImage(1)
    updateBlock(key, () => createPictureBlock(uri))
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
                width={PICTURE_WIDTH}
                style={styles.picture}
                onPress={() => replacePicture(key)}
                onChange={(url) => updateBlock(key, (held) => ({ ...held, url }))}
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
              onChangeText={(text) => updateBlock(key, () => ({ key, text }))}
              onFocus={() => {
                lastFocusedTextKey.current = key
                onFocusChange(true)
              }}
              onBlur={() => onFocusChange(false)}
            />
          )
        })}
      </ScrollView>
      {children}
      <Pressable accessibilityRole="button" style={styles.bar} onPress={pickNewPictures}>
        <Text style={styles.upload}>上传图片</Text>
        <SignedImage source={pictures.uploadIcon} style={styles.uploadIcon} tintColor={colors.orangeB} />
      </Pressable>
    </View>
  )
}

const PICTURE_WIDTH = common.size.width - 30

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
