import { FONT_ATTRIBUTE } from './text'

const invitationCodeSteps = [
  ['打开Panquo', '登录后点开', '邀请好友'],
  ['填写邀请码', '向好友要来'],
  ['点击确定', '双方都有奖励'],
]

/** Draws a step of the instructions for entering a friend's invitation code. */
export function drawInvitationCodeStep(stepNumber: number, width: number, height: number) {
  const [title, ...text] = invitationCodeSteps[stepNumber - 1]
  const words = text.map((line, i) => `<tspan x="50%" dy="${i ? 50 : 80}">${line}</tspan>`).join('')
  const middle = height / 2 - 60
  return `<circle cx="${width / 2}" cy="${middle - 20}" r="50" fill="#f7866a"/>
    <text text-anchor="middle" ${FONT_ATTRIBUTE} font-size="40" fill="#5b3a2a"><tspan x="50%" y="${middle - 4}" fill="#fff" font-size="48">${stepNumber}</tspan>
    <tspan x="50%" dy="110" font-weight="700" font-size="48">${title}</tspan><tspan font-size="36">${words}</tspan></text>`
}
