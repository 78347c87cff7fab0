import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NewCommentModal } from '@/components/content/NewCommentModal'
import { AddModal } from '@/components/ui/AddModal'
import { EmptyList } from '@/components/ui/EmptyList'
import { FirstView } from '@/components/ui/FirstView'
import { ImageButton } from '@/components/ui/ImageButton'
import { listProps } from '@/components/ui/ListView'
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
import { messageButton } from '@/view/shared/messageButton'
import { CategoryStrip } from './CategoryStrip'
import { ExpertStrip } from './ExpertStrip'
import { PostCell } from './PostCell'
import type { ShowController } from './ShowController'
import { showTabs } from './showTabs'

type ShowProps = PageProps<ShowController>

export function ShowView(props: ShowProps) {
  const { isHome, remindCount, newComment, addTipHidden, action } = props
  const [isAdding, setAdding] = useState(false)
  const openAdd = () => {
    setAdding(true)
    if (!addTipHidden) action('hideTip')
  }
  const publish = { source: images.navigation.add, onPress: openAdd }
  return (
    <>
      <LazyNavContainer>
        <NavBar
          left={isHome ? { ...publish, title: '发布' } : { type: 'back' }}
          title={() =>
            isHome ? (
              <SearchBar style={styles.middle} />
            ) : (
              <View style={styles.middle}>
                <ImageButton {...publish} label="发布" imageProps={{ style: styles.publish }} />
              </View>
            )
          }
          right={messageButton(remindCount)}
        />
        {!addTipHidden && <PublishTip onPress={openAdd} isBesideBack={!isHome} />}
        <Feed {...props} />
      </LazyNavContainer>
      <AddModal isVisible={isAdding} draftNum={remindCount.get('recipeDraftNum')} onHide={() => setAdding(false)} />
      <NewCommentModal
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </>
  )
}

/** The posts of the selected tab, below the categories. */
function Feed(props: ShowProps) {
  const { categorys, isAboveKnown, experts, tagData, selectedIndex, recipes, feedActions, action } = props
  const homework = props.allNewCourseDishsData
  // The homework keeps its room above the first post unless there is none.
  const hasHomework = homework.get('hasMore') || !homework.get('data').isEmpty()
  const hasPosts = !recipes.get('data').isEmpty()
  const refresh = () => action('fetch', selectedIndex)

  const select = (index: number, toTop: () => void) => {
    const show = () => {
      action('fetch', index)
      toTop()
      analyseModule.trackEventWithMap('click_show_sort', { sort: tagData.get(index)?.get('title') ?? '' })
    }
    if (index === showTabs.FOLLOWED) page.checkLogin(show)
    else show()
  }

  return (
    <FirstView isReady={isAboveKnown} hasRest={hasPosts}>
      <TabbedList
        {...listProps(recipes)}
        onTop={refresh}
        // A new try after a start without the network is for everything.
        {...(recipes.get('hasFailed') && !hasPosts && { onBottom: refresh })}
        header={
          <View style={styles.categories}>
            {categorys.map((category) => (
              <CategoryStrip key={category.get('categoryId')} itemsData={category.get('item')} />
            ))}
          </View>
        }
        renderTabs={(isStuck, toTop) => (
          <ScrollTabStrip
            itemsData={tagData}
            selectedIndex={selectedIndex}
            showShadow={isStuck}
            onPress={(index) => select(index, toTop)}
          />
        )}
        selectedIndex={selectedIndex}
        cell={PostCell}
        cellProps={{
          homework: selectedIndex === showTabs.HOMEWORK && hasHomework ? homework.get('data') : undefined,
        }}
        action={feedActions}
        renderEmpty={() => (
          <>
            <EmptyList />
            {selectedIndex === showTabs.FOLLOWED && !experts.isEmpty() && (
              <ExpertStrip itemsData={experts} follow={(clientId) => action('followExpert', clientId)} />
            )}
          </>
        )}
      />
    </FirstView>
  )
}

const styles = StyleSheet.create({
  middle: { flex: 1 },
  publish: { width: 27, height: 27 },
  categories: { gap: rpx(20), paddingVertical: rpx(20), backgroundColor: '#fff' },
})
