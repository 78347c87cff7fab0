import { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { type ListCellProps, ListView } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { type Immutable, toImmutable } from '@/core/util/immutable'

interface Bake {
  key: number
  title: string
  image: string
}

const BAKES = ['cookie', 'cupcake', 'doughnut', 'croissant', 'pretzel', 'bagel']

const bakes = List(
  Array.from({ length: 1000 }, (_, key) => {
    const name = BAKES[key % BAKES.length]
    return toImmutable<Bake>({
      key,
      title: `${name} ${key + 1}`,
      image: `${settings.host}/cdn/scene.${name}.${key % 60}?750X563`,
    })
  }),
)

function BakeCell({ data }: ListCellProps<Immutable<Bake>>) {
  return (
    <View style={styles.cell}>
      <ScaleImage image={data.get('image')} width={rpx(200)} style={styles.image} />
      <Text style={styles.title}>{data.get('title')}</Text>
    </View>
  )
}

/** A list of 1,000 pictures, to see and measure how it scrolls. */
export function ListSection() {
  return (
    <ListView
      itemsData={bakes}
      cell={BakeCell}
      onTop={() => console.log('top')}
      onBottom={() => {}}
      endHidden={false}
      scrollTopButtonHidden={false}
    />
  )
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center', padding: rpx(24), backgroundColor: '#fff' },
  image: { borderRadius: rpx(8) },
  title: { marginLeft: rpx(24), fontSize: rpx(32), color: colors.black31 },
})
