import { drawMainObject, type MainObject, type Scene } from './baking/mainObjects'
import { drawGroupbuyHint } from './groupbuyHints'
import { drawIcon, type IconName } from './icons'
import { drawInvitationCodeStep } from './invitationCodeSteps'
import { drawLessonChat } from './lessonChat'
import { createRandom } from './random'
import { drawScene } from './scenes'
import { drawMedal, drawSigninPicture } from './signinPictures'
import { escapeXml, FONT_ATTRIBUTE, measureText } from './text'

const portraitBackgroundColors = [
  '#ffe3d6',
  '#e3f0dc',
  '#fff0c9',
  '#dfeaf7',
  '#fbdfe7',
  '#ebe2f6',
  '#d9f0ec',
  '#f6e2cf',
]

const QR_CELLS_PER_SIDE = 25

type DrawFunction = (words: string[], width: number, height: number) => string

/**
 * Functions that return the SVG content of a picture, by the first part of its file name. They get the other parts: for
 * "portrait.bear.3", `portrait` gets ["bear", "3"].
 */
const drawFunctions: Record<string, DrawFunction> = {
  scene: (words, width, height) =>
    drawScene(words.slice(0, -1) as unknown as Scene, Number(words.at(-1)), width, height),

  portrait: ([face, seed], width, height) =>
    `<rect width="${width}" height="${height}" fill="${portraitBackgroundColors[Number(seed) % portraitBackgroundColors.length]}"/>
    ${drawIcon(face as IconName, width / 2, height * 0.56, width * 0.84)}`,

  /** A single icon, e.g. the emoji for [微笑] in comments. */
  icon: ([name], width, height) => drawIcon(name as IconName, width / 2, height / 2, width),

  tile: ([what, seed], width, height) =>
    `<circle cx="${width / 2}" cy="${height / 2}" r="${width / 2}" fill="${portraitBackgroundColors[Number(seed) % portraitBackgroundColors.length]}"/>
    ${drawMainObject([what as MainObject], width / 2, height * 0.82, width * 0.66, createRandom(Number(seed)))}`,

  /** A random pattern that looks like a QR code but can't be scanned. */
  qr: ([seed], width) => {
    const random = createRandom(Number(seed))
    const dots = Array.from({ length: QR_CELLS_PER_SIDE ** 2 }, (_, i) => [
      i % QR_CELLS_PER_SIDE,
      Math.floor(i / QR_CELLS_PER_SIDE),
    ])
      .filter(([x, y]) => random() < 0.5 && !(x < 8 && (y < 8 || y > 16)) && !(x > 16 && y < 8))
      .map(([x, y]) => `M${x} ${y}h1v1h-1z`)
    const corner = (x: number, y: number) => `M${x} ${y}h7v7h-7zm1 1v5h5v-5zm1 1h3v3h-3z`
    return `<rect width="${width}" height="${width}" fill="#fff"/>
    <path transform="scale(${width / (QR_CELLS_PER_SIDE + 2)}) translate(1 1)" fill="#313131" fill-rule="evenodd" d="${dots.join('')}${corner(0, 0)}${corner(18, 0)}${corner(0, 18)}"/>`
  },

  invitation: ([place], width, height) => drawInvitationCodeStep(Number(place), width, height),

  sign: ([name], width, height) => drawSigninPicture(name, width, height),

  lessonChat: drawLessonChat,

  groupbuy: ([name], width, height) => drawGroupbuyHint(name, width, height),

  /** A medal that members can earn. It's gray if the file name ends in ".grey". */
  medal: ([what, grey], width, height) => drawMedal(what as IconName, Boolean(grey), width, height),

  /** The app's logo. It's the preview image of shared pages that have no picture of their own. */
  logo: (_words, width, height) =>
    `<rect width="${width}" height="${height}" fill="#fff0f5"/>${drawIcon('cupcake', width / 2, height / 2, width * 0.76)}`,

  banner: ([title, line, ...what], width, height) => {
    // Use a smaller font for long titles, so that they don't overlap the main object on the right.
    const size = Math.min(height * 0.14, (width * 0.34) / measureText(title))
    const lineSize = Math.min(height * 0.073, (width * 0.34) / measureText(line))
    const veil = `<linearGradient id="veil"><stop offset=".34" stop-color="#ffeedd"/><stop offset=".48" stop-color="#ffeedd" stop-opacity="0"/></linearGradient>
    <rect width="${width}" height="${height}" fill="url(#veil)"/>`
    // Draw the scene wider than the banner: this moves its center, with the main object, to the right of the text.
    return `${drawScene(what as unknown as Scene, title.charCodeAt(0), width * 1.48, height, true, veil)}
    <text x="${width * 0.06}" y="${height * 0.46}" font-size="${size}" font-weight="700" fill="#5b3a2a" ${FONT_ATTRIBUTE}>${escapeXml(title)}</text>
    <text x="${width * 0.06}" y="${height * 0.46 + size * 0.25 + lineSize * 1.6}" font-size="${lineSize}" fill="#9a6b52" ${FONT_ATTRIBUTE}>${escapeXml(line)}</text>`
  },

  assist: ([title, seed, ...what], width, height) =>
    `<rect width="${width}" height="${height}" fill="#fffaf5"/>
    <svg width="${width}" height="${width}">${drawScene(what as unknown as Scene, title.charCodeAt(0), width, width, true)}</svg>
    <svg x="510" y="830" width="190" height="190" viewBox="0 0 540 540">${drawFunctions.qr([seed], 540, 540)}</svg>
    <g fill="#5b3a2a" ${FONT_ATTRIBUTE}><text x="50" y="900" font-size="60" font-weight="700">请为我助力</text>
    <text x="50" y="960" font-size="34" fill="#9a6b52">我正在参加「${escapeXml(title)}」</text>
    <text x="50" y="1010" font-size="28" fill="#9a6b52">长按识别，送我一票</text></g>`,
}

/** Returns undefined if there is no picture with this name, e.g. because the name contains an unknown icon. */
export function drawPicture(name: string, width: number, height: number) {
  const [kind, ...words] = name.split('.')
  try {
    return Object.hasOwn(drawFunctions, kind) ? drawFunctions[kind](words, width, height) : undefined
  } catch {
    return undefined
  }
}

export const drawCaptcha = (letters: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 80"><rect width="180" height="80" fill="#fdf3e7"/>
  <path d="M0 60C40 10 90 90 180 20M0 20c60 50 110-20 180 40" fill="none" stroke="#f7a8b8" stroke-width="3"/>
  ${[...letters].map((letter, i) => `<text x="${24 + i * 36}" y="${54 + (i % 2) * 8}" transform="rotate(${i * 8 - 12} ${24 + i * 36} 54)" font-size="44" font-weight="700" fill="#8a5636" font-family="Georgia, serif">${letter}</text>`).join('')}</svg>`
