import { AddModal } from '@/components/ui/AddModal'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { LoadingView } from '@/core/dialog/LoadingView'
import { analyseModule } from '@/core/errors/analyseModule'
import { Boundary } from '@/core/errors/Boundary'
import { LazyNavContainer } from '@/core/framework/useShow'
import { Views } from '@/core/framework/Views'
import { images } from '@/core/style/images'
import { messageButton } from '@/view/shared/messageButton'
import { CategorySection } from './CategorySection'
import { countStart } from './countStart'
import { HomeFeed } from './HomeFeed'
import type { IndexController } from './IndexController'

export const IndexView = Views.createClass<IndexController>()({
  getInitialState: () => ({ isVisibleAdd: false }),

  componentDidMount() {
    countStart()
  },

  openAdd() {
    this.setState({ isVisibleAdd: true })
    this.action('hideTip')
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
            right={messageButton(remindCount, remindCount.get('followNum'))}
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
