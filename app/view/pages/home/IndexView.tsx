import { AddModal } from '@/components/ui/AddModal'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { LoadingView } from '@/core/dialog/LoadingView'
import { analyseModule } from '@/core/errors/analyseModule'
import { Boundary } from '@/core/errors/Boundary'
import { Views } from '@/core/framework/Views'
import { LazyNavContainer } from '@/core/functionPage/useShow'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { CategorySection } from './CategorySection'
import { countStart } from './countStart'
import { HomeFeed } from './HomeFeed'
import type { IndexController } from './IndexController'
import { updateCheck } from './updateCheck'

/** What the number on the message button is the sum of. */
const UNREAD = [
  'commentNum',
  'otherNum',
  'rewardNum',
  'letterNum',
  'questionNum',
  'feedbackNum',
  'courseNum',
  'followNum',
] as const

export const IndexView = Views.createClass<IndexController>()({
  getInitialState: () => ({ isVisibleAdd: false }),

  componentDidMount() {
    updateCheck.check()
    countStart()
  },

  openAdd() {
    this.setState({ isVisibleAdd: true })
    analyseModule.trackEventWithMap('click_add', { page: 'index' })
  },

  render() {
    const { remindCount, isLoading } = this.props
    return (
      <>
        <LazyNavContainer>
          <NavBar
            left={{ source: images.navigation.add, title: '发布', onPress: () => this.openAdd() }}
            title={() => <SearchBar style={{ flex: 1 }} />}
            right={{
              source: images.navigation.message,
              title: '消息',
              badge: UNREAD.reduce((sum, name) => sum + (remindCount.get(name) ?? 0), 0),
              onPress: () => page.go('/remind/all'),
            }}
          />
          {isLoading ? <LoadingView /> : this.renderFeed()}
        </LazyNavContainer>
        <AddModal
          isVisible={this.state.isVisibleAdd}
          draftNum={remindCount.get('recipeDraftNum')}
          onHide={() => this.setState({ isVisibleAdd: false })}
        />
      </>
    )
  },

  renderFeed() {
    const { categorys, recipeCollectionData, recommendCourse, isWaitingForCourses, isNewbie, isSign, ...feed } =
      this.props
    return (
      <HomeFeed
        tabs={feed.tagData}
        selectedIndex={feed.recipeCurrentIndex}
        recipes={feed.recipes}
        courses={feed.recommendAdCourse}
        fetch={(index) => this.action('fetch', index)}
        fetchMore={() => this.action('fetchMore')}
      >
        <Boundary>
          <CategorySection
            blocks={categorys}
            collections={recipeCollectionData.get('data')}
            courses={recommendCourse}
            isWaitingForCourses={isWaitingForCourses}
            isNewbie={isNewbie}
            isSign={isSign}
          />
        </Boundary>
      </HomeFeed>
    )
  },
})
