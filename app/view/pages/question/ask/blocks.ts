import { encodeHtml } from '@/components/content/cleanHtml'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { uniqueNum } from '@/core/util/uniqueNum'

interface TextBlock {
  key: string
  text: string
}

/** A part of a description. The first one and the last one are texts. */
export type EditorBlock = TextBlock | FormPicture
export type Blocks = readonly EditorBlock[]

export const isPicture = (block: EditorBlock): block is FormPicture => !('text' in block)

export const newText = (): TextBlock => ({ key: uniqueNum(), text: '' })
export const newPicture = (localUri: string): FormPicture => ({ key: uniqueNum(), localUri })

/** Puts pictures below the text with this key; at the end when that text has gone. */
export function addPictures(blocks: Blocks, uris: string[], textKey: string): Blocks {
  const index = blocks.findIndex(({ key }) => key === textKey) + 1 || blocks.length
  const end = blocks.slice(index)
  return [...blocks.slice(0, index), ...uris.map(newPicture), ...(end.length ? end : [newText()])]
}

/** Removes a picture, and an empty text after it that would follow another text. */
export function removePicture(blocks: Blocks, key: string): Blocks {
  const index = blocks.findIndex((block) => block.key === key)
  const [before, after] = [blocks[index - 1], blocks[index + 1]]
  const isLeftOver = !isPicture(before) && !isPicture(after) && !after.text
  return blocks.filter((block) => block.key !== key && !(isLeftOver && block === after))
}

/** The description as it is published. Pictures that aren't stored yet are left out. */
export const toHtml = (blocks: Blocks) =>
  blocks
    .map((block) => {
      if (isPicture(block)) return block.url ? `<img style="max-width:80%;" src="${encodeHtml(block.url)}">` : ''
      return block.text && `<p>${encodeHtml(block.text)}</p>`
    })
    .join('')
