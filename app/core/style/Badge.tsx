import { useEffect, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { supportsNativeDriver } from '@/platform/nativeDriver'
import { colors } from './colors'
import { common } from './common'
import { Text } from './Text'

interface BadgeProps {
  number?: number
  /** Shows a dot in place of the number. */
  numberHidden?: boolean
  style?: StyleProp<ViewStyle>
}

const ZOOM_STEP_MS = 1000
/** The badge zooms to these sizes one after the other. 1 is its full size. */
const ZOOM_STEPS = [1, 0, 1, 0, 1]

/** Small number on an icon, e.g. of unread messages. It zooms in and out when it appears. */
export function Badge({ number = 0, numberHidden = false, style }: BadgeProps) {
  if (!number) return null
  return (
    <PulsingView style={[numberHidden ? styles.dot : styles.pill, style]}>
      {!numberHidden && <Text style={styles.number}>{number > 99 ? '···' : number}</Text>}
    </PulsingView>
  )
}

function PulsingView({ style, children }: { style: StyleProp<ViewStyle>; children: React.ReactNode }) {
  const zoom = useState(() => new Animated.Value(0))[0]
  useEffect(() => {
    const runs = ZOOM_STEPS.map((toValue) =>
      Animated.timing(zoom, {
        toValue,
        duration: ZOOM_STEP_MS,
        useNativeDriver: supportsNativeDriver,
        // Otherwise lists on all screens wait until the animation has ended before they render more rows.
        isInteraction: false,
      }),
    )
    const animation = Animated.sequence(runs)
    animation.start()
    return () => animation.stop()
  }, [zoom])
  const scale = zoom.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] })
  const opacity = zoom.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] })
  return <Animated.View style={[style, { opacity, transform: [{ scale }] }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: 0,
    top: 4,
    width: 11,
    height: 11,
    borderRadius: 5.5,
    backgroundColor: common.color.themeColor,
  },
  pill: {
    position: 'absolute',
    left: 25,
    top: 4,
    height: 16,
    minWidth: 16,
    paddingHorizontal: 5.2,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeB,
  },
  number: { color: '#fff', fontSize: 9 },
})
