import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { rpx } from '@/core/style/rpx'
import type { GuideBlock } from './guideTypes'
import { LatestCourseBlock } from './LatestCourseBlock'
import { LiveListBlock } from './LiveListBlock'
import { OngoingLiveBlock } from './OngoingLiveBlock'
import { VideoBlock } from './VideoBlock'

const Box = ({ children }: { children?: ReactNode }) => <View style={styles.box}>{children}</View>

export const CategoryBlockFactory = {
  /** Draws a block above the guide's lists in its style. One that this version does not know leaves a gap. */
  create(block: GuideBlock, autoPlay: boolean) {
    const itemsData = block.get('item')
    const title = block.get('title')
    switch (block.get('style')) {
      case 1:
        return (
          <Box>
            <Banner itemsData={itemsData} style={styles.banner} />
          </Box>
        )
      case 2:
        return (
          <Box>
            <OngoingLiveBlock itemsData={itemsData} />
          </Box>
        )
      case 3:
        return (
          <Box>
            <LiveListBlock title={title} itemsData={itemsData} />
          </Box>
        )
      case 4:
        return (
          <Box>
            <LatestCourseBlock title={title} itemsData={itemsData} />
          </Box>
        )
      case 6:
        return <VideoBlock itemsData={itemsData} autoPlay={autoPlay} />
      case 15:
        return null
      default:
        return <Box />
    }
  },
}

const styles = StyleSheet.create({
  box: { marginBottom: 10, backgroundColor: '#fff' },
  banner: { marginBottom: rpx(20) },
})
