/** Cuts a text to this length without leaving half an emoji at its end. */
export const cutText = (text: string, length: number) =>
  text.slice(0, Math.max(0, length)).replace(/[\uD800-\uDBFF\u200D]+$/, '')
