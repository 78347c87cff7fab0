import { StyleSheet, View } from 'react-native'
import { ArticleCell } from '@/components/content/ArticleCell'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { FirstView } from '@/components/ui/FirstView'
import { listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabbedList } from '@/components/ui/TabbedList'
import { Boundary } from '@/core/errors/Boundary'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { usePurchase } from '@/core/purchase/purchase'
import type { Immutable } from '@/core/util/immutable'
import { useStable } from '@/core/util/useStable'
import { CategoryBlockFactory } from './CategoryBlockFactory'
import { GuideSegmentTabs } from './GuideSegmentTabs'
import type { NewbieGuideItem } from './guideTypes'
import type { NewbieController } from './NewbieController'
import { linkOf } from './newbieGuideModel'
import { GUIDE } from './newbieUnlockModel'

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
  const open = useStable((item: Immutable<NewbieGuideItem>) => {
    const link = linkOf(item)
    page.go(link)
    guide.track?.(link)
  })
  return (
    <LazyNavContainer>
      <View style={styles.page}>
        <NavBar left={{ type: 'back' }} right={guide.more} />
        <FirstView isReady={isCategoryKnown} hasRest={!data.get('data').isEmpty()}>
          <TabbedList
            {...listProps(data)}
            cell={ArticleCell}
            cellProps={{ isWide: true }}
            action={open}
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
                onPress={(index) => action('fetch', index)}
              />
            )}
            renderEmpty={() => <EmptyList />}
            onTop={() => action('refresh')}
          />
        </FirstView>
        {guide.canUnlock && isLock && <UnlockBar />}
      </View>
    </LazyNavContainer>
  )
}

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
