import { Pressable, StyleSheet, View } from 'react-native'
import { AdSlot } from '@/components/content/AdSlot'
import { Banner } from '@/components/content/Banner'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { AdLink } from './recommendMasterModel'

const PICTURE_AD_TYPE = 1
const AD_NETWORK_TYPES = [2, 3]
const BANNER_LAYOUT = 1
const GRID_LAYOUT = 2

/** An ad between two posts of a feed: a banner, a grid of pictures, or ads from the ad network. */
export function FeedAd({ ad }: { ad: Immutable<AdLink> }) {
  const items = ad.get('item')
  if (AD_NETWORK_TYPES.includes(ad.get('type'))) {
    return items.map((item) => (
      <View key={item.get('adLinkItemId')} style={styles.slot}>
        <AdSlot data={item.get('link')} />
      </View>
    ))
  }
  if (ad.get('type') !== PICTURE_AD_TYPE) return null
  if (ad.get('style') === BANNER_LAYOUT) return <Banner itemsData={items} style={styles.banner} />
  if (ad.get('style') !== GRID_LAYOUT) return null
  return (
    <>
      <Text style={styles.title}>{ad.get('title')}</Text>
      <View style={styles.grid}>
        {items.map((item) => (
          <Pressable
            key={item.get('adLinkItemId')}
            accessibilityLabel={item.get('title')}
            style={styles.cell}
            onPress={() => page.go(item.get('link'))}
          >
            <ScaleImage image={item.get('image')} width={CELL_WIDTH - GAP} scale={1} />
          </Pressable>
        ))}
      </View>
    </>
  )
}

const GAP = 10
const CELL_WIDTH = (common.size.width - GAP) / 4

const styles = StyleSheet.create({
  slot: { marginBottom: 20 },
  banner: { backgroundColor: '#fff' },
  title: { marginTop: GAP, fontSize: 14, textAlign: 'center', color: '#999' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: GAP / 2 },
  cell: { width: CELL_WIDTH, marginTop: GAP, alignItems: 'center' },
})
