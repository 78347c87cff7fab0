const SIGNS = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }
const ENTITY = /&(?:#(\d+)|#x([\da-fA-F]+)|(amp|lt|gt|quot|apos));/g
const LAST_CHARACTER = 0x10ffff

/** Puts the characters in place that a text of the service names as XML does: "&lt;" or "&#60;" for "<". */
export const decodeXml = (text: string) =>
  text.replace(ENTITY, (entity, decimal, hexadecimal, name: keyof typeof SIGNS) => {
    if (name) return SIGNS[name]
    const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal, 16)
    return code > LAST_CHARACTER ? entity : String.fromCodePoint(code)
  })
