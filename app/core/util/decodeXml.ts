const CHARACTERS_BY_ENTITY = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }
const ENTITY_PATTERN = /&(?:#(\d+)|#x([\da-fA-F]+)|(amp|lt|gt|quot|apos));/g
const MAX_CODE_POINT = 0x10ffff

/** Decodes XML entities in a text from the server, e.g. "&lt;" or "&#60;" to "<". */
export const decodeXml = (text: string) =>
  text.replace(ENTITY_PATTERN, (entity, decimal, hexadecimal, name: keyof typeof CHARACTERS_BY_ENTITY) => {
    if (name) return CHARACTERS_BY_ENTITY[name]
    const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal, 16)
    return code > MAX_CODE_POINT ? entity : String.fromCodePoint(code)
  })
