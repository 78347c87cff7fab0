/*
 * Renders a section heading that can also act as a link. The title text itself selects special
 * layouts: some titles are centered and one is collapsed to nothing. The link decides whether the
 * heading can be tapped and which marks it shows.
 */
import { Image } from 'expo-image'
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface CaptionTitleProps {
  title: string
  /** A small caption below the title. If set, both are centered. */
  coverTitle?: string
  /**
   * With null or undefined, the heading ignores taps and has no arrow. A link containing
   * `type=new` or `type=test` also gets the matching mark.
   */
  link?: string | null
  /**
   * Applied last, so a height given here would override the zero height of a hidden title.
   */
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/**
 * Matched against the whole title, so rewording one of these headings elsewhere moves it back to
 * the left.
 */
const CENTERED_TITLES = ['分类食谱', '热门榜单', '友情链接', '新手入门']
/** The section with the baking videos renders its own heading. */
const HIDDEN_TITLE = '烘焙视频'

export function CaptionTitle({ title, coverTitle, link, style, textStyle }: CaptionTitleProps) {
  const isCentered = coverTitle || CENTERED_TITLES.includes(title)
  const hasLink = typeof link === 'string'
  return (
    <TouchableOpacity
      disabled={!hasLink}
      style={[styles.box, !isCentered && styles.left, title === HIDDEN_TITLE && styles.hidden, style]}
      onPress={() => hasLink && page.go(link)}
    >
      <Text style={[styles.title, textStyle]}>{title}</Text>
      {coverTitle ? <Text style={styles.caption}>{coverTitle}</Text> : null}
      {link?.includes('type=new') && <Image source={pictures.newMark} style={styles.mark} />}
      {link?.includes('type=test') && <Image source={pictures.testMark} style={styles.mark} />}
      {hasLink && <Image source={images.navigation.back} style={styles.arrow} />}
    </TouchableOpacity>
  )
}

const { componentMarginTop, defaultMargin } = common.margin

/**
 * `hidden` depends on `overflow: 'hidden'` in `box`: without clipping, the text would still show
 * at zero height.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: componentMarginTop,
    marginRight: defaultMargin,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  left: { marginLeft: defaultMargin, alignItems: 'flex-start' },
  hidden: { height: 0, marginTop: 0 },
  title: { fontSize: 16, fontWeight: 'bold', color: '#000' },
  caption: { height: 16, marginVertical: 5, fontSize: 11, lineHeight: 14 },
  mark: { width: 35, height: 14, marginLeft: 5 },
  arrow: { position: 'absolute', top: 0, right: 0, width: 14, height: 14, transform: [{ rotate: '180deg' }] },
})
