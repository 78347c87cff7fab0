import type { List } from 'immutable'
import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, readTime } from '@/core/util/dates'
import { type Immutable, type Rec, rec } from '@/core/util/immutable'
import { serviceTime } from '@/core/util/serviceTime'
import type { DatedDish } from './clientTypes'

/** The dishes of one month. */
export type DishMonthGroup = Rec<{ key: string; dish: List<Immutable<DatedDish>> }>

export const groupByMonth = (dishes: List<Immutable<DatedDish>>): List<DishMonthGroup> =>
  dishes
    .groupBy((dish) => dish.get('date'))
    .map((dish, key) => rec({ key, dish }))
    .toList()

function nameOf(month: string) {
  const date = readTime(month)
  return format(date, date.getFullYear() === new Date(serviceTime()).getFullYear() ? 'M月' : 'yyyy年M月')
}

/** The month, and its dishes three to a row. */
export const DishMonthCell = ({ data }: { data: DishMonthGroup }) => (
  <View style={styles.month}>
    <Text style={styles.title}>{nameOf(data.get('key'))}</Text>
    <View style={styles.dishes}>
      {data.get('dish').map((dish) => (
        <Pressable
          key={dish.get('key')}
          accessibilityRole="link"
          accessibilityLabel="作品"
          onPress={() => page.go(dish.get('link'))}
        >
          <ScaleImage image={dish.get('coverImage')} width={rpx(248)} scale={1} />
        </Pressable>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  month: { backgroundColor: '#fff' },
  title: {
    paddingHorizontal: rpx(30),
    paddingTop: rpx(30),
    paddingBottom: rpx(17),
    fontSize: rpx(32),
    fontWeight: 'bold',
    color: colors.black31,
  },
  dishes: { flexDirection: 'row', flexWrap: 'wrap', gap: rpx(3) },
})
