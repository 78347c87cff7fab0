import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { Text } from '@/core/style/Text'

interface RankBadgeProps {
  /** The rank, starting with 0 for the first place. */
  index: number
  medalWidth: number
  fontSize: number
}

const MEDAL_URLS = ['1st', '2nd', '3rd'].map((place) => `${settings.imageUrl}/icon.${place}-place-medal?100X100`)

export const RankBadge = ({ index, medalWidth, fontSize }: RankBadgeProps) => (
  <View style={styles.box}>
    {MEDAL_URLS[index] ? (
      <ScaleImage image={MEDAL_URLS[index]} width={medalWidth} scale={1} />
    ) : (
      <Text style={{ fontSize }}>{index + 1}</Text>
    )}
  </View>
)

const styles = StyleSheet.create({ box: { width: 34, alignItems: 'center' } })
