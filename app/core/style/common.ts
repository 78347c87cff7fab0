import { LayoutAnimation } from 'react-native'
import { windowMetrics } from '@/platform/windowMetrics'
import { images } from './images'
import { rpx } from './rpx'

/** CSS for all elements with this tag name in HTML content. */
export interface HtmlTagStyle {
  tag: string
  style: string
}

const createParagraphTagStyle = (color: string): HtmlTagStyle => ({
  tag: 'p',
  style:
    `color: ${color}; text-indent: 0; margin-top: 0; margin-bottom: ${rpx(20)}px; font-size: ${rpx(32)}px; ` +
    `line-height: ${rpx(51)}px; letter-spacing: ${rpx(1)}px; margin-left: 0; margin-right: 0;`,
})
const createSpanTagStyle = (color: string): HtmlTagStyle => ({
  tag: 'span',
  style: `font-size: ${rpx(32)}px; line-height: ${rpx(51)}px; letter-spacing: ${rpx(0.4)}px; color: ${color};`,
})
const createListTagStyle = (indent: number): HtmlTagStyle => ({ tag: 'ul', style: `padding-left: ${indent}px;` })

/** Shared styles, and the size of the screen. For colors and lengths, newer pages use `colors` and `rpx` instead. */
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
    width: windowMetrics.width,
    height: windowMetrics.height,
    bigTitleFontSize: 20,
    middleTitleFontSize: 18,
    littleTitleFontSize: 15,
    bigTextFontSize: 16,
    middleTextFontSize: 14,
    littleTextFontSize: 12,
  },
  margin: { componentMarginTop: 20, defaultMargin: 10 },
  padding: { defaultPadding: 10 },
  /** A thin border around cards and boxes, not a shadow. */
  shadowStyle: { borderWidth: 0.5, borderColor: '#E8E8E8' },
  pixelRatio: windowMetrics.pixelRatio,
  OS: 'android' as const,
  images,

  /** Call this before changing a state, to animate the change of the layout. */
  layoutAnimation(preset: keyof typeof LayoutAnimation.Presets) {
    LayoutAnimation.configureNext(LayoutAnimation.Presets[preset])
  },

  isPhoneX: false,
  isInReview: false,
  /** Additional space below the status bar. Android phones don't need any. */
  topSpace: 0,
  /** Height of the phone's status bar. The app is rendered behind it. */
  topBarHeight: windowMetrics.top,
  /** Height of the phone's navigation bar at the bottom. The app is rendered behind it. */
  bottomSpace: windowMetrics.bottom,
  safeHeight: windowMetrics.height - windowMetrics.top - windowMetrics.bottom,

  /** CSS for HTML on a light background. */
  webViewReplaceTagStyle: [createParagraphTagStyle('#313131'), createSpanTagStyle('#313131'), createListTagStyle(20)],
  /** Like `webViewReplaceTagStyle`, but lists aren't indented. */
  htmlReplaceTagStyle: [createParagraphTagStyle('#313131'), createSpanTagStyle('#313131'), createListTagStyle(0)],
  /** CSS for HTML on a dark background. */
  whiteWebViewReplaceTagStyle: [
    createParagraphTagStyle('#fff'),
    createSpanTagStyle('#fff'),
    createListTagStyle(20),
    { tag: 'li', style: 'color: white;' },
  ],
}
