import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NewCommentModal } from '@/components/content/NewCommentModal'
import { AddModal } from '@/components/ui/AddModal'
import { EmptyList } from '@/components/ui/EmptyList'
import { ImageButton } from '@/components/ui/ImageButton'
import { getListProps } from '@/components/ui/ListView'
import { LoadingCover } from '@/components/ui/LoadingCover'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollTabStrip } from '@/components/ui/ScrollTabStrip'
import { SearchBar } from '@/components/ui/SearchBar'
import { TabbedList } from '@/components/ui/TabbedList'
import { PublishTip } from '@/components/ui/TipBubble'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { createMessageButton } from '@/view/shared/createMessageButton'
import { CategoryStrip } from './CategoryStrip'
import { ExpertStrip } from './ExpertStrip'
import { FeedTabIndex } from './FeedTabIndex'
import { PostCell } from './PostCell'
import type { ShowController } from './ShowController'

type ShowProps = PageProps<ShowController>

export function ShowView(props: ShowProps) {
  const { isHome, remindCount, newComment, addTipHidden, action } = props
  const [isPublishMenuOpen, setPublishMenuOpen] = useState(false)
  const openPublishMenu = () => {
    setPublishMenuOpen(true)
    if (!addTipHidden) action('hideTip')
  }
  const publishButtonProps = { source: images.navigation.add, onPress: openPublishMenu }
  return (
    <>
      <LazyNavContainer>
        <NavBar
          left={isHome ? { ...publishButtonProps, title: '发布' } : { type: 'back' }}
          title={() =>
            isHome ? (
              <SearchBar style={styles.middle} />
            ) : (
              <View style={styles.middle}>
                <ImageButton {...publishButtonProps} label="发布" imageProps={{ style: styles.publish }} />
              </View>
            )
          }
          right={createMessageButton(remindCount)}
        />
        <Feed {...props} tip={!addTipHidden && <PublishTip onPress={openPublishMenu} hasBackButton={!isHome} />} />
      </LazyNavContainer>
      <AddModal
        isVisible={isPublishMenuOpen}
        draftNum={remindCount.get('recipeDraftNum')}
        onHide={() => setPublishMenuOpen(false)}
      />
      <NewCommentModal
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </>
  )
}

/** The community feed: cards that link to parts of the community, the tabs, and the posts of the selected tab. */
function Feed({ tip, ...props }: ShowProps & { tip: ReactNode }) {
  const { categorys, isHeaderReady, experts, tagData, selectedIndex, recipes, feedActions, action } = props
  const homework = props.allNewCourseDishsData
  // Reserve space for the homework while it's loading. Otherwise the posts would move down when it appears.
  const hasHomework = homework.get('hasMore') || !homework.get('data').isEmpty()
  const hasPosts = !recipes.get('data').isEmpty()
  const refresh = () => action('refresh')

  const selectTab = (index: number, scrollToTabs: () => void) => {
    const showTab = () => {
      action('fetch', index)
      scrollToTabs()
      analyseModule.trackEventWithMap('click_show_sort', { sort: tagData.get(index)?.get('title') ?? '' })
    }
    if (index === FeedTabIndex.FOLLOWED) page.checkLogin(showTab)
    else showTab()
  }

  return (
    <LoadingCover isTopLoaded={isHeaderReady} isRestLoaded={hasPosts}>
      <TabbedList
        {...getListProps(recipes)}
        onTop={refresh}
        // If the first load has failed, e.g. without a network connection, a retry has to load everything, not just the
        // next page of posts.
        {...(recipes.get('hasFailed') && !hasPosts && { onBottom: refresh })}
        header={
          <>
            {tip}
            <View style={styles.categories}>
              {categorys.map((category) => (
                <CategoryStrip key={category.get('categoryId')} itemsData={category.get('item')} />
              ))}
            </View>
          </>
        }
        renderTabs={(isStuck, toTop) => (
          <ScrollTabStrip
            itemsData={tagData}
            selectedIndex={selectedIndex}
            showShadow={isStuck}
            onPress={(index) => selectTab(index, toTop)}
          />
        )}
        selectedIndex={selectedIndex}
        cell={PostCell}
        cellProps={{
          homework: selectedIndex === FeedTabIndex.HOMEWORK && hasHomework ? homework.get('data') : undefined,
        }}
        action={feedActions}
        renderEmpty={() => (
          <>
            <EmptyList />
            {selectedIndex === FeedTabIndex.FOLLOWED && !experts.isEmpty() && (
              <ExpertStrip itemsData={experts} follow={(clientId) => action('followExpert', clientId)} />
            )}
          </>
        )}
      />
    </LoadingCover>
  )
}

const styles = StyleSheet.create({
  middle: { flex: 1 },
  publish: { width: 27, height: 27 },
  categories: { gap: rpx(20), paddingVertical: rpx(20), backgroundColor: '#fff' },
})
