import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface SectionTitleProps {
  title: string
  /** Text of the "more" link at the right. Without it, the link isn't shown. */
  moreTitle?: string
  moreLink?: string
  /** Called when the "more" link is pressed, instead of opening `moreLink`. */
  onPressMore?: () => void
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  moreTitleStyle?: StyleProp<TextStyle>
}

export function SectionTitle(props: SectionTitleProps) {
  const { title, moreTitle, moreLink = '', onPressMore, style, titleStyle, moreTitleStyle } = props
  return (
    <View style={style}>
      <Text
        style={[styles.title, titleStyle, moreTitle !== undefined && { paddingRight: getMoreLinkWidth(moreTitle) }]}
      >
        {title}
      </Text>
      {moreTitle ? (
        <TouchableOpacity style={styles.more} onPress={onPressMore ?? (() => page.go(moreLink))}>
          <Text style={[styles.moreTitle, moreTitleStyle]}>{moreTitle}</Text>
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

/** Returns the width of the "more" link, which the title must leave free. */
const getMoreLinkWidth = (moreTitle: string) => rpx(28 * moreTitle.length + 60)

const styles = StyleSheet.create({
  title: {
    paddingTop: rpx(30),
    paddingHorizontal: rpx(30),
    fontSize: rpx(34),
    lineHeight: rpx(48),
    fontWeight: 'bold',
    color: colors.black31,
    backgroundColor: '#fff',
  },
  more: { position: 'absolute', right: 0, bottom: 0, paddingTop: rpx(30), paddingHorizontal: rpx(30) },
  moreTitle: { fontSize: rpx(28), lineHeight: rpx(40), color: '#999' },
})
