import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { Text } from '@/core/style/Text'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'

type DayState = 'claimed' | 'today' | 'future'

/** Positions of the tiles for the seven days: left and top, in 1/63 of the card's width. */
const tilePositions = [
  [15, 1],
  [27, 1],
  [39, 1],
  [45, 20],
  [33, 20],
  [21, 20],
  [9, 20],
]

interface SevenSignDayTileProps {
  /** Index of the day, starting at 0. */
  day: number
  state: DayState
  /** Reward in Mulbo (the app's points). */
  point: number
  cardWidth: number
}

export function SevenSignDayTile({ day, state, point, cardWidth }: SevenSignDayTileProps) {
  const [left, top] = tilePositions[day].map((place) => (place * cardWidth) / 63)
  const width = (cardWidth * 104) / 630
  return (
    <View style={[styles.tile, { left, top, width }]}>
      <Text style={[styles.day, { fontSize: (cardWidth * 24) / 630 }]}>第{day + 1}天</Text>
      <ScaleImage
        image={getCheckInPictureUrl(`${state}Day`, 106, 102)}
        width={width}
        style={[styles.picture, { marginTop: width * 0.1 }]}
      >
        <Text
          style={[
            styles.point,
            { left: width * 0.4, top: width * 0.6, fontSize: width * 0.22 },
            state === 'claimed' && styles.claimed,
          ]}
        >
          +{point}
        </Text>
      </ScaleImage>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { position: 'absolute' },
  day: { textAlign: 'center', color: '#6F2712' },
  picture: { backgroundColor: 'transparent' },
  point: { position: 'absolute', fontWeight: 'bold', color: '#6F2712' },
  claimed: { color: '#999' },
})
