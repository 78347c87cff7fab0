import { useRef, useState } from 'react'
import type { ScrollView } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { Boundary } from '@/core/errors/Boundary'
import type { PageProps } from '@/core/framework/Views'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { withLoading } from '@/core/page/loading'
import { NextBatchButton } from './NextBatchButton'
import { RandRecipeCell } from './RandRecipeCell'
import type { RandRecipeController } from './RandRecipeController'

export function RandRecipeView({ data, action }: PageProps<RandRecipeController>) {
  const recipes = data.get('recipes')
  const scrollView = useRef<ScrollView>(null)
  const [jumps, setJumps] = useState(0)
  const fetchNext = () => {
    scrollView.current?.scrollTo({ y: 0 })
    setJumps(jumps + 1)
    return withLoading(action('fetch'))
  }
  return (
    <>
      <NavBar title="发现" left={{ type: 'back' }} />
      <ScrollPage ref={scrollView}>
        {recipes.isEmpty() && <EmptyList />}
        {recipes.map((recipe) => (
          <Boundary key={recipe.get('key')}>
            <RandRecipeCell
              data={recipe}
              like={() => action('like', recipe.get('key'))}
              reward={() => action('reward', recipe.get('key'))}
            />
          </Boundary>
        ))}
        <NextBatchButton onPress={fetchNext} />
      </ScrollPage>
      {/* A recipe has come under the finger. */}
      {jumps > 0 && <SecondTapShield key={jumps} />}
    </>
  )
}
