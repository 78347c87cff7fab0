import { drawIcon } from './icons'
import { FONT_ATTRIBUTE } from './text'

const invitationCodeSteps = [
  ['打开Panquo', '登录后点开邀请好友'],
  ['填写邀请码', '向好友要来'],
  ['点击确定', '双方都有奖励'],
]

/**
 * Draws a step of the instructions for entering a friend's invitation code. The picture of the first step is taller than
 * the others, and has room for a gift below the text.
 */
export function drawInvitationCodeStep(stepNumber: number, width: number, height: number) {
  const [title, text] = invitationCodeSteps[stepNumber - 1]
  return `<g transform="scale(${width / 600})" text-anchor="middle" ${FONT_ATTRIBUTE} fill="#5b3a2a">
    <circle cx="300" cy="60" r="52" fill="#f7866a"/><text x="300" y="80" font-size="56" fill="#fff">${stepNumber}</text>
    <text x="300" y="200" font-size="58" font-weight="700">${title}</text><text x="300" y="275" font-size="46">${text}</text>
    ${height > width ? drawIcon('wrapped-gift', 300, 725, 420) : ''}</g>`
}
