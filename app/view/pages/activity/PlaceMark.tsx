import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { Text } from '@/core/style/Text'

interface PlaceMarkProps {
  /** Counted from 0. */
  index: number
  /** Of the medal. */
  width: number
  fontSize: number
}

const MEDALS = ['1st', '2nd', '3rd'].map((place) => `${settings.imageUrl}/icon.${place}-place-medal?100X100`)

/** A medal for each of the first three places, then the number. */
export const PlaceMark = ({ index, width, fontSize }: PlaceMarkProps) => (
  <View style={styles.box}>
    {MEDALS[index] ? (
      <ScaleImage image={MEDALS[index]} width={width} scale={1} />
    ) : (
      <Text style={{ fontSize }}>{index + 1}</Text>
    )}
  </View>
)

const styles = StyleSheet.create({ box: { width: 34, alignItems: 'center' } })
