import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useScrollToCurrentTab } from './useScrollToCurrentTab'

interface ArrowShapedTabsProps {
  data: readonly { key: number; title: string }[]
  current: number
  onChange(index: number): void
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
}

const SIDE_MARGIN = rpx(36)

export function ArrowShapedTabs({ data, current, onChange, style, contentStyle }: ArrowShapedTabsProps) {
  const { strip, getLayoutHandler } = useScrollToCurrentTab(current, SIDE_MARGIN)
  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, style]}
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {data.map(({ key, title }, index) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={index === current}
          style={[styles.tab, index > 0 && styles.linked]}
          onLayout={getLayoutHandler(index)}
          onPress={() => onChange(index)}
        >
          <ArrowShapedTab
            title={title}
            isChosen={index === current}
            isFirst={index === 0}
            isLast={index === data.length - 1}
          />
        </Pressable>
      ))}
    </ScrollView>
  )
}

const ArrowShapedTab = (props: { title: string; isChosen: boolean; isFirst: boolean; isLast: boolean }) => {
  const { title, isChosen, isFirst, isLast } = props
  const end = isChosen ? pictures.arrowEndBold : pictures.arrowEnd
  const tint = { tintColor: isChosen ? colors.accent : GREY }
  return (
    <>
      <View
        style={[styles.body, isChosen && styles.chosenBody, isFirst && styles.firstBody, isLast && styles.lastBody]}
      >
        <Text style={[styles.title, isChosen && styles.chosenTitle]}>{title}</Text>
      </View>
      {!isFirst && <SignedImage source={end} contentFit="fill" style={[styles.end, styles.notch, tint]} />}
      {!isLast && <SignedImage source={end} contentFit="fill" style={[styles.end, tint]} />}
    </>
  )
}

const GREY = '#D0D0D0'
const TAB_HEIGHT = rpx(74)
/** Width of the arrowhead, which overlaps the next tab. */
const ARROWHEAD_WIDTH = rpx(20)
const GAP = rpx(8)

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { paddingHorizontal: SIDE_MARGIN },
  tab: { flexDirection: 'row', height: TAB_HEIGHT },
  linked: { marginLeft: GAP - ARROWHEAD_WIDTH },
  body: {
    justifyContent: 'center',
    paddingHorizontal: SIDE_MARGIN,
    borderTopWidth: 1 / common.pixelRatio,
    borderBottomWidth: 1 / common.pixelRatio,
    borderColor: GREY,
  },
  chosenBody: { borderTopWidth: rpx(2), borderBottomWidth: rpx(2), borderColor: colors.accent },
  firstBody: { borderLeftWidth: rpx(2), borderTopLeftRadius: rpx(10), borderBottomLeftRadius: rpx(10) },
  lastBody: { borderRightWidth: rpx(2), borderTopRightRadius: rpx(10), borderBottomRightRadius: rpx(10) },
  end: { width: ARROWHEAD_WIDTH, height: TAB_HEIGHT },
  notch: { position: 'absolute', left: 0 },
  title: { fontSize: rpx(28), color: colors.black31 },
  chosenTitle: { color: colors.accent },
})
