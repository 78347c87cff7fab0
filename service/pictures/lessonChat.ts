import { drawIcon, type IconName } from './icons'
import { drawScene } from './scenes'
import { FONT_ATTRIBUTE } from './text'

const drawAvatar = (face: IconName, color: string, x: number, y: number) =>
  `<rect x="${x}" y="${y}" width="36" height="36" rx="6" fill="${color}"/>${drawIcon(face, x + 18, y + 19, 30)}`

/** Draws a WeChat chat, 340 × 652 units, in which a member has shared the card that opens the own courses. */
export const drawLessonChat = () => `
  <clipPath id="screen"><rect x="8" y="8" width="324" height="636" rx="30"/></clipPath>
  <rect width="340" height="652" rx="38" fill="#3a3a3c"/>
  <g clip-path="url(#screen)" ${FONT_ATTRIBUTE} fill="#313131">
    <rect width="340" height="652" fill="#ededed"/>
    <path d="M34 49l-8 8 8 8" fill="none" stroke="#313131" stroke-width="2.500" stroke-linecap="round" stroke-linejoin="round"/>
    <text x="170" y="63" text-anchor="middle" font-size="17" font-weight="700">烘焙小组</text>
    <g><circle cx="294" cy="57" r="2"/><circle cx="302" cy="57" r="2"/><circle cx="310" cy="57" r="2"/></g>
    <path d="M0 84h340" stroke="#d9d9d9"/>
    <text x="170" y="114" text-anchor="middle" font-size="12" fill="#999">20:15</text>

    ${drawAvatar('woman-cook-light', '#ffe3d6', 20, 132)}
    <path d="M66 146l-6 5 6 5z" fill="#fff"/><rect x="65" y="132" width="166" height="38" rx="6" fill="#fff"/>
    <text x="77" y="156" font-size="15">你在哪里上烘焙课？</text>

    ${drawAvatar('girl-light', '#dfeaf7', 284, 190)}
    <path d="M274 204l6 5-6 5z" fill="#95ec69"/><rect x="157" y="190" width="118" height="38" rx="6" fill="#95ec69"/>
    <text x="169" y="214" font-size="15">微信里就能上</text>

    ${drawAvatar('girl-light', '#dfeaf7', 284, 248)}
    <rect x="63" y="248" width="212" height="250" rx="8" fill="#fff"/>
    <circle cx="85" cy="269" r="10" fill="#fff0f5"/>${drawIcon('cupcake', 85, 269, 15)}
    <text x="101" y="274" font-size="13" fill="#999">Panquo</text>
    <text x="75" y="304" font-size="17" font-weight="700">我的课程</text>
    <svg x="75" y="316" width="188" height="142">${drawScene(['cake-vanilla', 'strawberry', 'egg'], 3, 188, 142)}</svg>
    <circle cx="169" cy="387" r="22" fill="#000" opacity=".45"/><path d="M163 376l17 11-17 11z" fill="#fff"/>
    <path d="M75 468h188" stroke="#ededed"/>
    <text x="75" y="487" font-size="12" fill="#999">小程序</text>

    <text x="169" y="536" text-anchor="middle" font-size="15" font-weight="700" fill="#2ba246">点击卡片，开始上课</text>
    <path d="M169 518v-12m-5 5l5-5 5 5" fill="none" stroke="#2ba246" stroke-width="2.500" stroke-linecap="round" stroke-linejoin="round"/>

    <rect y="580" width="340" height="72" fill="#f7f7f7"/><path d="M0 580h340" stroke="#d9d9d9"/>
    <rect x="56" y="592" width="184" height="34" rx="6" fill="#fff"/>
    <g fill="none" stroke="#313131" stroke-width="2" stroke-linecap="round">
      <circle cx="34" cy="609" r="13"/><path d="M31 604q4 5 0 10M36 601q7 8 0 16"/>
      <circle cx="262" cy="609" r="13"/><path d="M256 612q6 6 12 0M258 605v1M266 605v1"/>
      <circle cx="302" cy="609" r="13"/><path d="M302 603v12M296 609h12"/>
    </g>
  </g>`
