import { useEffect, useState } from 'react'
import { AddModal } from '@/components/ui/AddModal'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { LoadingView } from '@/core/dialog/LoadingView'
import { analyseModule } from '@/core/errors/analyseModule'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { images } from '@/core/style/images'
import { createMessageButton } from '@/view/shared/createMessageButton'
import { HomeFeed } from './HomeFeed'
import { HomeTopSection } from './HomeTopSection'
import type { IndexController } from './IndexController'
import { trackAppLaunch } from './trackAppLaunch'

export function IndexView({ remindCount, isLoading, feed, categories, action }: PageProps<IndexController>) {
  const [isAdding, setAdding] = useState(false)
  useEffect(() => {
    trackAppLaunch()
  }, [])

  const openAdd = () => {
    setAdding(true)
    action('hideTip')
    analyseModule.trackEventWithMap('click_add', { page: 'index' })
  }
  return (
    <>
      <LazyNavContainer>
        <NavBar
          left={{ source: images.navigation.add, title: '发布', onPress: openAdd }}
          title={() => <SearchBar style={{ flex: 1 }} />}
          right={createMessageButton(remindCount, remindCount.get('followNum'))}
        />
        {isLoading ? (
          <LoadingView />
        ) : (
          <HomeFeed {...feed} fetch={(index) => action('fetch', index)}>
            <ErrorBoundary>
              <HomeTopSection {...categories} />
            </ErrorBoundary>
          </HomeFeed>
        )}
      </LazyNavContainer>
      <AddModal isVisible={isAdding} draftNum={remindCount.get('recipeDraftNum')} onHide={() => setAdding(false)} />
    </>
  )
}
