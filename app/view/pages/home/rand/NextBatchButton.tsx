import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** A button that loads other random recipes. Shows a spinner and ignores further taps while they are loading. */
export function NextBatchButton({ onPress }: { onPress(): Promise<unknown> }) {
  const [press, isWaiting] = useOneAtATime(onPress)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ busy: isWaiting }}
      style={styles.band}
      onPress={press}
    >
      {isWaiting ? (
        <ActivityIndicator style={styles.icon} color="#999" />
      ) : (
        <SignedImage source={pictures.refreshIcon} style={styles.icon} />
      )}
      <Text style={styles.title}>换一批</Text>
    </TouchableOpacity>
  )
}

const borderStyle = {
  borderColor: colors.grayB,
  borderTopWidth: 1 / common.pixelRatio,
  borderBottomWidth: 1 / common.pixelRatio,
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    height: 50,
    marginBottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: '#fff',
    ...borderStyle,
  },
  icon: { width: 25, height: 25 },
  title: { fontSize: 15, color: colors.black31 },
})
