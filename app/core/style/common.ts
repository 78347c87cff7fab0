import { LayoutAnimation } from 'react-native'
import { frame } from '@/platform/frame'
import { images } from './images'
import { rpx } from './rpx'

/** CSS for every element of one name in HTML content. */
export interface TagStyle {
  tag: string
  style: string
}

const paragraph = (color: string): TagStyle => ({
  tag: 'p',
  style:
    `color: ${color}; text-indent: 0; margin-top: 0; margin-bottom: ${rpx(20)}px; font-size: ${rpx(32)}px; ` +
    `line-height: ${rpx(51)}px; letter-spacing: ${rpx(1)}px; margin-left: 0; margin-right: 0;`,
})
const span = (color: string): TagStyle => ({
  tag: 'span',
  style: `font-size: ${rpx(32)}px; line-height: ${rpx(51)}px; letter-spacing: ${rpx(0.4)}px; color: ${color};`,
})
const list = (indent: number): TagStyle => ({ tag: 'ul', style: `padding-left: ${indent}px;` })

/** What all screens share: colours, sizes, the screen's measures and the icons. */
export const common = {
  fontFamily: 'FZLanTingHei-EL-GBK',
  fontWeight: { defaultFontWeight: 'normal' },
  color: {
    backgroundColor: '#F5F7F9',
    themeColor: '#FC578B',
    greenColor: '#79BAF9',
    deepThemeColor: '#cc5050',
    defaultFontColor: '#282828',
    grayFontColor: '#5a5a5a',
    lightgrayFontColor: '#8d8d8d',
    placeholderTextColor: '#969696',
    lightgrayBorderColor: '#dcdcdc',
    grayTabbarColor: '#929292',
    yellowColor: '#f5a623',
    blackColor: '#000000',
    blueColor: '#79BAF9',
  },
  size: {
    width: frame.width,
    height: frame.height,
    bigTitleFontSize: 20,
    middleTitleFontSize: 18,
    littleTitleFontSize: 15,
    bigTextFontSize: 16,
    middleTextFontSize: 14,
    littleTextFontSize: 12,
  },
  margin: { componentMarginTop: 20, defaultMargin: 10 },
  padding: { defaultPadding: 10 },
  /** A hairline around cards and boxes. */
  shadowStyle: { borderWidth: 0.5, borderColor: '#E8E8E8' },
  pixelRatio: frame.pixelRatio,
  OS: 'android' as const,
  images,

  /** Animates the next change of the layout. */
  layoutAnimation(preset: keyof typeof LayoutAnimation.Presets) {
    LayoutAnimation.configureNext(LayoutAnimation.Presets[preset])
  },

  isPhoneX: false,
  isInReview: false,
  /** What the screen's top takes beside the status bar. */
  topSpace: 0,
  /** The height of the phone's status bar, which the app draws under. */
  topBarHeight: frame.top,
  /** The height of the phone's own buttons, which the app draws under. */
  bottomSpace: frame.bottom,
  safeHeight: frame.height - frame.top - frame.bottom,

  /** For HTML on a light ground, on a light ground without an indent for lists, and on a dark ground. */
  webViewReplaceTagStyle: [paragraph('#313131'), span('#313131'), list(20)],
  htmlReplaceTagStyle: [paragraph('#313131'), span('#313131'), list(0)],
  whiteWebViewReplaceTagStyle: [paragraph('#fff'), span('#fff'), list(20), { tag: 'li', style: 'color: white;' }],
}
