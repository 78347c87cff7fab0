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
import { TipBubble } from '@/components/ui/TipBubble'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/useShow'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { messageButton } from '@/view/shared/messageButton'
import { CategoryStrip } from './CategoryStrip'
import { ExpertStrip } from './ExpertStrip'
import { PostCell } from './PostCell'
import type { ShowController } from './ShowController'
import { showTabs } from './showTabs'

export const ShowView = Views.createClass<ShowController>()({
  getInitialState: () => ({ isVisibleAdd: false }),

  openAdd() {
    this.setState({ isVisibleAdd: true })
    if (!this.props.addTipHidden) this.action('hideTip')
  },

  select(index: number, toTop: () => void) {
    const show = () => {
      this.action('fetch', index)
      toTop()
      const sort = this.props.tagData.get(index)?.get('title') ?? ''
      analyseModule.trackEventWithMap('click_show_sort', { sort })
    }
    if (index === showTabs.FOLLOWED) page.checkLogin(show)
    else show()
  },

  render() {
    const { remindCount, newComment, isHome, addTipHidden } = this.props
    return (
      <>
        <LazyNavContainer>
          {this.renderBar()}
          {!addTipHidden && (
            <TipBubble
              text="点此发布内容"
              onPress={() => this.openAdd()}
              style={[styles.tip, !isHome && styles.besideArrow]}
            />
          )}
          {this.renderFeed()}
        </LazyNavContainer>
        <AddModal
          isVisible={this.state.isVisibleAdd}
          draftNum={remindCount.get('recipeDraftNum')}
          onHide={() => this.setState({ isVisibleAdd: false })}
        />
        <NewCommentModal
          newComment={newComment}
          onCommentChange={(comment) => this.action('setNewCommentData', comment)}
          onSend={() => this.action('writeComment')}
        />
      </>
    )
  },

  renderBar() {
    const { isHome, remindCount } = this.props
    const publish = { source: images.navigation.add, onPress: () => this.openAdd() }
    return (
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
    )
  },

  renderFeed() {
    const { categorys, isAboveKnown, experts } = this.props
    const { tagData, selectedIndex, recipes, allNewCourseDishsData, feedActions } = this.props
    const refresh = () => this.action('fetch', selectedIndex)
    // The homework keeps its room above the first post unless there is none.
    const hasHomework = allNewCourseDishsData.get('hasMore') || !allNewCourseDishsData.get('data').isEmpty()
    // A new try after a start without the network is for everything.
    const hasNothing = recipes.get('hasFailed') && recipes.get('data').isEmpty()
    return (
      <FirstView isReady={isAboveKnown} hasRest={!recipes.get('data').isEmpty()}>
        <TabbedList
          {...listProps(recipes)}
          onTop={refresh}
          {...(hasNothing && { onBottom: refresh })}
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
              onPress={(index) => this.select(index, toTop)}
            />
          )}
          selectedIndex={selectedIndex}
          cell={PostCell}
          cellProps={{
            homework:
              selectedIndex === showTabs.HOMEWORK && hasHomework ? allNewCourseDishsData.get('data') : undefined,
          }}
          action={feedActions}
          renderEmpty={() => (
            <>
              <EmptyList />
              {selectedIndex === showTabs.FOLLOWED && !experts.isEmpty() && (
                <ExpertStrip itemsData={experts} follow={(clientId) => this.action('followExpert', clientId)} />
              )}
            </>
          )}
        />
      </FirstView>
    )
  },
})

const styles = StyleSheet.create({
  middle: { flex: 1 },
  tip: { marginLeft: 7, marginVertical: 5 },
  besideArrow: { marginLeft: 50 },
  publish: { width: 27, height: 27 },
  categories: { gap: rpx(20), paddingVertical: rpx(20), backgroundColor: '#fff' },
})
