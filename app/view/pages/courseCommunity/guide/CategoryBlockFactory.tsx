import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { rpx } from '@/core/style/rpx'
import type { GuideBlock } from './guideTypes'
import { LatestCourseBlock } from './LatestCourseBlock'
import { LiveListBlock } from './LiveListBlock'
import { OngoingLiveBlock } from './OngoingLiveBlock'
import { VideoBlock } from './VideoBlock'

const BlockBox = ({ children }: { children?: ReactNode }) => <View style={styles.box}>{children}</View>

export const CategoryBlockFactory = {
  /**
   * Renders a block of a guide's page: a banner, videos or a list of courses, depending on `style`. For a style that
   * this version of the app doesn't know, renders an empty box.
   */
  create(block: GuideBlock, autoPlay: boolean) {
    const itemsData = block.get('item')
    const title = block.get('title')
    switch (block.get('style')) {
      case 1:
        return (
          <BlockBox>
            <Banner itemsData={itemsData} style={styles.banner} />
          </BlockBox>
        )
      case 2:
        return (
          <BlockBox>
            <OngoingLiveBlock itemsData={itemsData} />
          </BlockBox>
        )
      case 3:
        return (
          <BlockBox>
            <LiveListBlock title={title} itemsData={itemsData} />
          </BlockBox>
        )
      case 4:
        return (
          <BlockBox>
            <LatestCourseBlock title={title} itemsData={itemsData} />
          </BlockBox>
        )
      case 6:
        return <VideoBlock itemsData={itemsData} autoPlay={autoPlay} />
      case 15:
        return null
      default:
        return <BlockBox />
    }
  },
}

const styles = StyleSheet.create({
  box: { marginBottom: 10, backgroundColor: '#fff' },
  banner: { marginBottom: rpx(20) },
})
