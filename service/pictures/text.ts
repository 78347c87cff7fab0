/** SVG attribute for all text in pictures. The fonts contain Chinese characters. */
export const FONT_ATTRIBUTE = 'font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif"'

const xmlEscapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' }
export const escapeXml = (text: string) => text.replace(/[&<"]/g, (letter) => xmlEscapes[letter])

/** Returns the approximate width of a text for a font size of 1. */
export const measureText = (text: string) => [...text].reduce((sum, letter) => sum + (letter < '\u2000' ? 0.55 : 1), 0)
