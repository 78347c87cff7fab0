const ENTITIES = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }
const ENTITY = /&(?:#(\d+)|#x([\da-fA-F]+)|(amp|lt|gt|quot|apos));/g
const LAST_CHARACTER = 0x10ffff

/** Decodes XML entities in a text from the server, e.g. "&lt;" or "&#60;" to "<". */
export const decodeXml = (text: string) =>
  text.replace(ENTITY, (entity, decimal, hexadecimal, name: keyof typeof ENTITIES) => {
    if (name) return ENTITIES[name]
    const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal, 16)
    return code > LAST_CHARACTER ? entity : String.fromCodePoint(code)
  })
