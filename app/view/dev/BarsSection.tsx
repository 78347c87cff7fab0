/*
 * Renders sample navigation bars and a share header for the `bars` entry of the `/dev` page. The
 * NavBar samples hold no state here: they take literal props, or functions that render their title
 * and right side. The last sample is live: its scroll view drives the header through a ref, while
 * the collected flag is ordinary React state that is passed back in.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import { TitleBarButton } from '@/components/ui/TitleBarButton'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Example } from './Example'

const coverUrl = `${settings.imageUrl}/scene.birthday-cake.strawberry.1?750X563`
const { width } = common.size
const noop = () => {}

export const BarsSection = () => (
  <>
    <Example label="NavBar: icon with a count">
      <NavBar title="消息" left={{ type: 'back' }} right={{ source: images.navigation.message, badge: 12 }} />
    </Example>
    <Example label="NavBar: text buttons, a long title">
      <NavBar
        title="一个很长很长的标题放不下的时候会被截断"
        left={{ title: '取消', onPress: noop }}
        right={{ title: '确定', onPress: noop, titleStyle: { color: colors.orangeA, fontWeight: 'bold' } }}
      />
    </Example>
    <Example label="NavBar: share buttons as its title">
      <NavBar
        left={{ type: 'back' }}
        title={() => <ShareButtons style={{ flex: 1 }} others={[{ type: 'clip' }]} />}
        right={() => <TitleBarButton title="跳过" onPress={noop} />}
      />
    </Example>
    <Example label="ShareHeader: scroll the picture">
      <ShareHeaderExample />
    </Example>
  </>
)

/**
 * Turns the scroll offset into a progress from 0 to 1 over the first 200 points: 50 gives 0.25,
 * 300 is capped at 1, and a negative offset from overscroll becomes 0. The progress goes straight
 * to the header's handle, so scrolling sets no state and doesn't render this component again.
 */
function ShareHeaderExample() {
  // Null until the header has mounted, hence the `?.` in `onScroll`.
  const header = useRef<ShareHeaderHandle>(null)
  const [isCollected, setCollected] = useState(false)
  return (
    <View style={styles.page}>
      <ScrollView
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          header.current?.seekTo(Math.min(1, Math.max(0, nativeEvent.contentOffset.y / 200)))
        }
      >
        <ScaleImage image={coverUrl} width={width} />
        <View style={styles.content} />
      </ScrollView>
      <ShareHeader
        ref={header}
        style={styles.header}
        isCollected={isCollected}
        onCollect={() => setCollected(!isCollected)}
        onShare={() => ({ title: '草莓蛋糕', others: [{ type: 'clip' }] })}
      />
    </View>
  )
}

/**
 * The content of 400 is taller than the page of 260, so there is a distance to scroll whatever the
 * picture's height. The header is positioned absolutely to lie over the picture instead of pushing
 * it down.
 */
const styles = StyleSheet.create({
  page: { height: 260, overflow: 'hidden' },
  content: { height: 400, backgroundColor: '#fff' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
})
