import { drawIcon, type IconName } from './icons'
import { FONT_ATTRIBUTE } from './text'

/** Sectors of the lucky wheel, clockwise from the top: label and icon. */
const wheelSectors: [label: string, what: IconName][] = [
  ['5000', 'money-bag'],
  ['打赏', 'coin'],
  ['惊喜任务', 'wrapped-gift'],
  ['88', 'candy'],
  ['点赞', 'red-heart'],
  ['分享', 'megaphone'],
  ['1000', 'red-envelope'],
  ['关注', 'woman-cook-light'],
  ['再接再厉', 'four-leaf-clover'],
]
const sectorColors = ['#ffe9b8', '#fff8ea', '#ffd9c9']

function drawSector([label, what]: (typeof wheelSectors)[number], index: number) {
  const half = Math.PI / wheelSectors.length
  const [x, y] = [290 * Math.sin(half), 290 * Math.cos(half)]
  return `<g transform="translate(290 290) rotate(${(index * 360) / wheelSectors.length})">
    <path d="M0 0L${-x} ${-y}A290 290 0 0 1 ${x} ${-y}z" fill="${sectorColors[index % 3]}"/>
    <text y="-236" text-anchor="middle" font-size="${label.length > 3 ? 30 : 36}" font-weight="700" fill="#a4532a" ${FONT_ATTRIBUTE}>${label}</text>
    ${drawIcon(what, 0, -176, 76)}</g>`
}

function drawWheelFrame() {
  const bulbs = Array.from({ length: 24 }, (_, i) => {
    const angle = (i * Math.PI) / 12
    const [x, y] = [335 + 309 * Math.sin(angle), 380 - 309 * Math.cos(angle)]
    return `<circle cx="${x}" cy="${y}" r="9" fill="${i % 2 ? '#fff' : '#ffe27a'}"/>`
  })
  return `<linearGradient id="rim" x2="0" y2="1"><stop stop-color="#f9a07f"/><stop offset="1" stop-color="#ea6a4c"/></linearGradient>
    <path d="M130 640h410l50 148a12 12 0 0 1-11 14H91a12 12 0 0 1-11-14z" fill="#d95b3f"/>
    <circle cx="335" cy="380" r="330" fill="url(#rim)"/><circle cx="335" cy="380" r="294" fill="#c94f36"/>
    ${bulbs.join('')}
    <rect x="70" y="724" width="530" height="74" rx="37" fill="#ffdf9e"/><rect x="78" y="732" width="514" height="58" rx="29" fill="#fff4d6"/>
    ${drawIcon('ribbon', 335, 46, 92)}`
}

/** Draws the button in the center of the wheel, with a pointer at the top. */
const drawWheelButton = (light: string, dark: string) =>
  `<path d="M69 0l26 56H43z" fill="${dark}"/><circle cx="69" cy="99" r="69" fill="${dark}"/>
  <circle cx="69" cy="99" r="60" fill="#fff"/><circle cx="69" cy="99" r="52" fill="${light}"/>
  <text x="69" y="113" text-anchor="middle" font-size="40" font-weight="700" fill="#fff" ${FONT_ATTRIBUTE}>抽奖</text>`

const drawDay = (ground: string, border: string, what: IconName) =>
  `<rect x="3" y="3" width="100" height="96" rx="18" fill="${ground}" stroke="${border}" stroke-width="4"/>${drawIcon(what, 42, 38, 52)}`

const drawGrayedOut = (drawing: string) =>
  `<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter><g filter="url(#grey)" opacity=".55">${drawing}</g>`

/** Functions that draw the pictures on the pages for the daily check-in, by picture name. */
const drawFunctions: Record<string, () => string> = {
  frame: drawWheelFrame,
  wheel: () => wheelSectors.map(drawSector).join(''),
  draw: () => drawWheelButton('#f7866a', '#e2573a'),
  drawn: () => drawWheelButton('#cfc8c4', '#a79f9a'),
  sevenDays: () => `<rect width="630" height="180" fill="#f7a184"/>
    <g fill="#fff" fill-opacity=".14"><circle cx="70" cy="170" r="90"/><circle cx="570" cy="20" r="110"/></g>
    ${drawIcon('wrapped-gift', 520, 96, 130)}
    <text x="48" y="92" font-size="50" font-weight="700" fill="#fff" ${FONT_ATTRIBUTE}>连续7天领Mulbo</text>
    <text x="50" y="138" font-size="26" fill="#fff" ${FONT_ATTRIBUTE}>每天来一次，惊喜越来越多</text>`,
  // Leads from the first day to the fourth, which is below the third. The other days are below this picture.
  path: () =>
    '<path d="M120 62h330c84 0 92 84 42 150" fill="none" stroke="#ffe3cf" stroke-width="18" stroke-linecap="round"/>',
  moodFrame: () => `<circle cx="85" cy="85" r="79" fill="#fff" stroke="#ffc9b3" stroke-width="8"/>
    ${drawIcon('cherry-blossom', 28, 140, 44)}${drawIcon('blossom', 146, 34, 36)}`,
  claimedDay: () =>
    `<rect x="3" y="3" width="100" height="96" rx="18" fill="#fff"/>${drawGrayedOut(drawDay('#f4f4f4', '#ddd', 'coin'))}`,
  todayDay: () => drawDay('#ffe9b8', '#f69074', 'coin'),
  futureDay: () => drawDay('#fff8ea', '#ffe3b0', 'coin'),
}

const iconsByPictureName: Record<string, IconName> = {
  outcome1: 'money-bag',
  outcome2: 'red-envelope',
  outcome4: 'candy',
  outcome8: 'four-leaf-clover',
  outcome5: 'coin',
  outcome7: 'red-heart',
  outcome9: 'woman-cook-light',
  outcome10: 'megaphone',
  outcome12: 'cupcake',
  signed: 'party-popper',
  patch: 'calendar',
  firstWinner: 'crown',
  noTask: 'wrapped-gift',
  expert: 'trophy',
}

export const drawSigninPicture = (name: string, width: number, height: number) =>
  drawFunctions[name]?.() ?? drawIcon(iconsByPictureName[name], width / 2, height / 2, Math.min(width, height))

export function drawMedal(what: IconName, isGrey: boolean, width: number, height: number) {
  const [x, y] = [width / 2, height / 2]
  const drawing = `<path d="M${x - 62} ${y + 30}l-22 76 36-14 24 26 22-70zM${x + 62} ${y + 30}l22 76-36-14-24 26-22-70z" fill="#f7866a"/>
    <circle cx="${x}" cy="${y - 14}" r="98" fill="#f3b94c"/><circle cx="${x}" cy="${y - 14}" r="84" fill="#fff3cf"/>
    ${drawIcon(what, x, y - 14, 112)}`
  return isGrey ? drawGrayedOut(drawing) : drawing
}
