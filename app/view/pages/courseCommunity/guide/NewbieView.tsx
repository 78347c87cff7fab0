import { StyleSheet, View } from 'react-native'
import { ArticleCell } from '@/components/content/ArticleCell'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps } from '@/components/ui/ListView'
import { LoadingCover } from '@/components/ui/LoadingCover'
import { NavBar } from '@/components/ui/NavBar'
import { TabbedList } from '@/components/ui/TabbedList'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { usePurchaseState } from '@/core/purchase/purchase'
import type { Immutable } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import { CategoryBlockFactory } from './CategoryBlockFactory'
import { GuideSegmentTabs } from './GuideSegmentTabs'
import type { NewbieGuideItem } from './guideTypes'
import type { NewbieController } from './NewbieController'
import { getRowLink } from './newbieGuideModel'
import { GUIDE_PURCHASE_ITEM_ID } from './newbieUnlockModel'

export function NewbieView({
  guide,
  category,
  isCategoryKnown,
  data,
  selectedIndex,
  isLock,
  isFirst,
  action,
}: PageProps<NewbieController>) {
  const openRow = useStableCallback((item: Immutable<NewbieGuideItem>) => {
    const link = getRowLink(item)
    page.go(link)
    guide.trackOpenedLink?.(link)
  })
  return (
    <LazyNavContainer>
      <View style={styles.page}>
        <NavBar left={{ type: 'back' }} right={guide.navBarButton} />
        <LoadingCover isTopLoaded={isCategoryKnown} isRestLoaded={!data.get('data').isEmpty()}>
          <TabbedList
            {...getListProps(data)}
            cell={ArticleCell}
            cellProps={{ isWide: true }}
            action={openRow}
            header={
              <View style={styles.blocks}>
                {category.map((block) => (
                  <ErrorBoundary key={block.get('key')}>
                    {() => CategoryBlockFactory.create(block, isFirst)}
                  </ErrorBoundary>
                ))}
              </View>
            }
            selectedIndex={selectedIndex}
            renderTabs={(isStuck) => (
              <GuideSegmentTabs
                itemsData={guide.tabs}
                selectedIndex={selectedIndex}
                showShadow={isStuck}
                onPress={(index) => action('fetch', index)}
              />
            )}
            renderEmpty={() => <EmptyList />}
            onTop={() => action('refresh')}
          />
        </LoadingCover>
        {guide.canUnlock && isLock && <UnlockButton />}
      </View>
    </LazyNavContainer>
  )
}

/** Disappears right after the payment, even if the server still reports the guide as locked. */
function UnlockButton() {
  const { isBought } = usePurchaseState(GUIDE_PURCHASE_ITEM_ID)
  return isBought ? null : <BottomButton title="解锁全部视频" onPress={() => page.go('/newbie/unlock')} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  /** This color is visible in the gaps between the blocks. */
  blocks: { backgroundColor: '#F5F7F9' },
})
