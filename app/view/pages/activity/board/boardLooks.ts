import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'

const getDecorationUrl = (what: string) => `${settings.imageUrl}/scene.${what}?258X384`

/** Paths, texts and colors for the two kinds of cards that users write: wishes, and greetings for Women's Day. */
export const boardLooks = {
  wish: {
    cardPath: '/wishActivityDetail',
    editorPath: '/wishActivityEdit',
    title: '心愿卡',
    cardTitle: '我的心愿卡',
    editorTitle: '填写心愿卡，祝福在下个新年的你！',
    color: '#4A4640',
    sky: ['#1f2b4d', '#5a4f7d', '#d99a7e'],
    decoration: getDecorationUrl('sparkles.star.13'),
    wordColor: colors.black31,
    bubbleColor: '#fff',
    /** Positions of the stars in pixels, relative to the top left corner of the sky. */
    starPositions: [
      { top: 200, left: 100 },
      { top: 300, left: 200 },
      { top: 150, left: 20 },
      { top: 350, left: 20 },
      { top: 150, left: 200 },
    ],
  },
  women: {
    cardPath: '/womenActivityDetail',
    editorPath: '/womenActivityEdit',
    title: '祝福语',
    cardTitle: '祝福语',
    editorTitle: '填写专属的祝福，致最美的你！',
    color: '#EB596D',
    sky: ['#f6a5b1', '#fbd3cf', '#fff1ea'],
    decoration: getDecorationUrl('tulip.red-heart.19'),
    wordColor: '#fff',
    bubbleColor: 'rgba(235,89,109,0.8)',
    starPositions: [
      { top: 200, left: 30 },
      { top: 170, left: 220 },
      { top: 370, left: 180 },
    ],
  },
} as const

export type BoardLook = (typeof boardLooks)[keyof typeof boardLooks]

/**
 * Returns the look for a screen with wishes or greetings. URLs with "womenActivity" or "isWomen" belong to greetings.
 */
export const getBoardLook = (url = '') => boardLooks[/womenActivity|isWomen/.test(url) ? 'women' : 'wish']
