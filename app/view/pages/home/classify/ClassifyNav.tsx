import { useEffect, useRef } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { supportsNativeDriver } from '@/platform/nativeDriver'

interface ClassifyNavProps<Entry> {
  data: readonly Entry[]
  /** Index of the selected entry. */
  current: number
  onChange(entry: Entry): void
}

const ENTRY_HEIGHT = rpx(100)
const SLIDE_DURATION_MS = 100

/** A vertical list of tabs, with an indicator that slides to the selected one. */
export function ClassifyNav<Entry extends { key: string; name: string }>(props: ClassifyNavProps<Entry>) {
  const { data, current, onChange } = props
  const top = useRef(new Animated.Value(current * ENTRY_HEIGHT)).current
  useEffect(() => {
    const slide = {
      toValue: current * ENTRY_HEIGHT,
      duration: SLIDE_DURATION_MS,
      useNativeDriver: supportsNativeDriver,
    }
    Animated.timing(top, slide).start()
  }, [top, current])

  return (
    <PageScrollView style={styles.column} showsVerticalScrollIndicator={false}>
      <Animated.View style={[styles.mark, { transform: [{ translateY: top }] }]}>
        <View style={styles.bar} />
      </Animated.View>
      {data.map((entry, index) => (
        <Pressable
          key={entry.key}
          accessibilityRole="tab"
          aria-selected={index === current}
          style={styles.entry}
          onPress={() => onChange(entry)}
        >
          <Text numberOfLines={1} style={[styles.name, index === current && styles.selected]}>
            {entry.name}
          </Text>
        </Pressable>
      ))}
    </PageScrollView>
  )
}

const styles = StyleSheet.create({
  column: { flexGrow: 0, flexShrink: 0, width: rpx(170), backgroundColor: common.color.backgroundColor },
  mark: { position: 'absolute', width: '100%', height: ENTRY_HEIGHT, backgroundColor: '#fff' },
  bar: { width: rpx(6), height: '100%', backgroundColor: colors.accent },
  entry: { height: ENTRY_HEIGHT, paddingHorizontal: rpx(12), alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: rpx(28), color: colors.black31 },
  selected: { fontWeight: 'bold' },
})
