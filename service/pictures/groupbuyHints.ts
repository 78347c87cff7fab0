import { drawIcon, type IconName } from './icons'
import { FONT_ATTRIBUTE } from './text'

/** Hints on the group buying page, by name. */
const hints: Record<string, [heading: string, line: string, what: IconName]> = {
  joinRemind: ['拼团更便宜', '点这里报名，人数够了就成团', 'shopping-bags'],
  qqRemind: ['还没开团？先进群', '开团时间和优惠，群里抢先知道', 'speech-balloon'],
  buyRemind: ['报名成功啦', '点这里先看看宝贝的样子', 'wrapped-gift'],
  waitRemind: ['就差几个人了', '报名人数够了，才能领取优惠券', 'alarm-clock'],
  couponRemind: ['成团啦！', '领好优惠券，再去店里下单', 'ticket'],
  shareTip: ['喊朋友一起来', '点右上角分享，一起享受团购价', 'party-popper'],
}
/** Hints whose arrow points to the top right. The other arrows point down. */
const hintsPointingUp = ['qqRemind', 'shareTip']
/** Hints whose arrow points down to the button at the bottom right, instead of the middle. */
const hintsToRightButton = ['joinRemind', 'couponRemind']

/**
 * Draws a hint, with an arrow to the part of the page that it explains. The text is white on a dark background, so that
 * it's legible on top of the page.
 */
export function drawGroupbuyHint(name: string, width: number, height: number) {
  const [heading, line, what] = hints[name]
  const [x, y] = [width / 2, height * 0.42]
  // waitRemind points to the number of members, which is higher on the page than the buttons, so its arrow is shorter.
  const arrowLength = height * (name === 'waitRemind' ? 0.07 : 0.12)
  const arrow = hintsPointingUp.includes(name)
    ? `M${x + 260} ${y - 130}c190-20 290-130 ${width * 0.86 - x - 260}-${y - 420}m-80 70l80-76 66 88`
    : `M${hintsToRightButton.includes(name) ? width * 0.82 : x} ${height * 0.7}v${arrowLength}m-66-66l66 70 66-70`
  return `<rect x="${x - 560}" y="${y + 125}" width="1120" height="280" rx="60" opacity=".85"/>
    ${drawIcon(what, x, y - 60, 380)}
    <g fill="#fff" text-anchor="middle" ${FONT_ATTRIBUTE}>
      <text x="${x}" y="${y + 260}" font-size="104" font-weight="700">${heading}</text>
      <text x="${x}" y="${y + 360}" font-size="62">${line}</text>
    </g>
    <path d="${arrow}" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>`
}
