import { useRef, useState } from 'react'
import type { ScrollView } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { PageProps } from '@/core/framework/Views'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { withLoading } from '@/core/page/loading'
import { NextBatchButton } from './NextBatchButton'
import { RandRecipeCell } from './RandRecipeCell'
import type { RandRecipeController } from './RandRecipeController'

export function RandRecipeView({ data, action }: PageProps<RandRecipeController>) {
  const recipes = data.get('recipes')
  const scrollView = useRef<ScrollView>(null)
  const [batchCount, setBatchCount] = useState(0)
  const fetchNext = () => {
    scrollView.current?.scrollTo({ y: 0 })
    setBatchCount(batchCount + 1)
    return withLoading(action('fetch'))
  }
  return (
    <>
      <NavBar title="发现" left={{ type: 'back' }} />
      <PageScrollView ref={scrollView}>
        {recipes.isEmpty() && <EmptyList />}
        {recipes.map((recipe) => (
          <ErrorBoundary key={recipe.get('key')}>
            <RandRecipeCell
              data={recipe}
              like={() => action('like', recipe.get('key'))}
              reward={() => action('reward', recipe.get('key'))}
            />
          </ErrorBoundary>
        ))}
        <NextBatchButton onPress={fetchNext} />
      </PageScrollView>
      {/* After a tap on the button, the list scrolls to the top, which moves a recipe under the finger. Ignore the
          second tap of a double tap, which would open that recipe. */}
      {batchCount > 0 && <SecondTapShield key={batchCount} />}
    </>
  )
}
