import { escapeHtml } from '@/components/content/sanitizeHtml'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import { uniqueNum } from '@/core/util/uniqueNum'

interface TextBlock {
  key: string
  text: string
}

/** A text or a picture in the description of a question. The first and the last block are always texts. */
export type EditorBlock = TextBlock | FormPicture
export type EditorBlocks = readonly EditorBlock[]

export const isPicture = (block: EditorBlock): block is FormPicture => !('text' in block)

export const createTextBlock = (): TextBlock => ({ key: uniqueNum(), text: '' })
export const createPictureBlock = (localUri: string): FormPicture => ({ key: uniqueNum(), localUri })

/** Inserts pictures below the text with the given key, or at the end if that text no longer exists. */
export function addPictures(blocks: EditorBlocks, uris: string[], textKey: string): EditorBlocks {
  const index = blocks.findIndex(({ key }) => key === textKey) + 1 || blocks.length
  const end = blocks.slice(index)
  return [...blocks.slice(0, index), ...uris.map(createPictureBlock), ...(end.length ? end : [createTextBlock()])]
}

/** Removes a picture. If this leaves an empty text directly below another text, the empty one is removed, too. */
export function removePicture(blocks: EditorBlocks, key: string): EditorBlocks {
  const index = blocks.findIndex((block) => block.key === key)
  const [before, after] = [blocks[index - 1], blocks[index + 1]]
  const isLeftOver = !isPicture(before) && !isPicture(after) && !after.text
  return blocks.filter((block) => block.key !== key && !(isLeftOver && block === after))
}

/** Leaves out pictures that aren't uploaded yet. */
export const toHtml = (blocks: EditorBlocks) =>
  blocks
    .map((block) => {
      if (isPicture(block)) return block.url ? `<img style="max-width:80%;" src="${escapeHtml(block.url)}">` : ''
      return block.text && `<p>${escapeHtml(block.text)}</p>`
    })
    .join('')
