/** The path of each kind of content, by its number. */
const PATHS: Record<number, string> = {
  1: '/article/(id)',
  2: '/recipe/(id)',
  3: '/collection/(id)',
  4: '/dish/(id)',
  5: '/activity/(id)',
  6: '/question/(id)',
  7: '/answer/(id)',
  11: '/groupbuy/(id)',
  12: '/video/(id)',
  13: '/collection/(id)',
  14: '/collection/(id)/recipe',
  15: '/collection/(id)/recipe',
  16: '/newbie/video?contentId=(id)',
}

/** The path that opens a piece of content; nothing for a kind that has no page. */
export const getPageType = (type: number | string, id: number | string = '') =>
  PATHS[Number.parseInt(String(type), 10)]?.replace('(id)', () => String(id))
