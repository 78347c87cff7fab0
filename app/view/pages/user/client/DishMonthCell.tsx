import type { List } from 'immutable'
import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import { createRecord, type Immutable, type ImmutableRecord } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import type { DatedDish } from './clientTypes'

/** The posts about what a user has baked in one month. `key` is the `date` that all these posts have in common. */
export type DishMonthGroup = ImmutableRecord<{ key: string; dish: List<Immutable<DatedDish>> }>

export const groupDishesByMonth = (dishes: List<Immutable<DatedDish>>): List<DishMonthGroup> =>
  dishes
    .groupBy((dish) => dish.get('date'))
    .map((dish, key) => createRecord({ key, dish }))
    .toList()

function formatMonth(month: string) {
  const date = parseServerTime(month)
  return format(date, date.getFullYear() === new Date(getServerTime()).getFullYear() ? 'M月' : 'yyyy年M月')
}

export const DishMonthCell = ({ data }: { data: DishMonthGroup }) => (
  <View style={styles.month}>
    <Text style={styles.title}>{formatMonth(data.get('key'))}</Text>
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
