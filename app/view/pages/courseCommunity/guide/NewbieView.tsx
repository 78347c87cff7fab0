import { StyleSheet, View } from 'react-native'
import { ArticleCell } from '@/components/content/ArticleCell'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { FirstView } from '@/components/ui/FirstView'
import { listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabbedList } from '@/components/ui/TabbedList'
import { Boundary } from '@/core/errors/Boundary'
import { LazyNavContainer } from '@/core/framework/useShow'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { usePurchase } from '@/core/purchase/purchase'
import type { Immutable } from '@/core/util/immutable'
import { CategoryBlockFactory } from './CategoryBlockFactory'
import { GuideSegmentTabs } from './GuideSegmentTabs'
import type { NewbieGuideItem } from './guideTypes'
import type { NewbieController } from './NewbieController'
import { linkOf } from './newbieGuideModel'
import { GUIDE } from './newbieUnlockModel'

export const NewbieView = Views.createClass<NewbieController>()({
  open(item: Immutable<NewbieGuideItem>) {
    const link = linkOf(item)
    page.go(link)
    this.props.guide.track?.(link)
  },

  render() {
    const { guide, category, isCategoryKnown, data, selectedIndex, isLock, isFirst } = this.props
    return (
      <LazyNavContainer>
        <View style={styles.page}>
          <NavBar left={{ type: 'back' }} right={guide.more} />
          <FirstView isReady={isCategoryKnown} hasRest={!data.get('data').isEmpty()}>
            <TabbedList
              {...listProps(data)}
              cell={ArticleCell}
              cellProps={{ isWide: true }}
              action={this.open}
              header={
                <View style={styles.blocks}>
                  {category.map((block) => (
                    <Boundary key={block.get('key')}>{() => CategoryBlockFactory.create(block, isFirst)}</Boundary>
                  ))}
                </View>
              }
              selectedIndex={selectedIndex}
              renderTabs={(isStuck) => (
                <GuideSegmentTabs
                  itemsData={guide.tabs}
                  selectedIndex={selectedIndex}
                  showShadow={isStuck}
                  onPress={(index) => this.action('fetch', index)}
                />
              )}
              renderEmpty={() => <EmptyList />}
              onTop={() => this.action('refresh')}
            />
          </FirstView>
          {guide.canUnlock && isLock && <UnlockBar />}
        </View>
      </LazyNavContainer>
    )
  },
})

/** Who has just unlocked the guide need not wait until the service knows it. */
function UnlockBar() {
  const { isBought } = usePurchase(GUIDE)
  return isBought ? null : <BottomButton title="解锁全部视频" onPress={() => page.go('/newbie/unlock')} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  /** Shows between them. */
  blocks: { backgroundColor: '#F5F7F9' },
})
