import { createRef } from 'react'
import type { ScrollView } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { Boundary } from '@/core/errors/Boundary'
import { Views } from '@/core/framework/Views'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { withLoading } from '@/core/page/loading'
import { NextBatchButton } from './NextBatchButton'
import { RandRecipeCell } from './RandRecipeCell'
import type { RandRecipeController } from './RandRecipeController'

export const RandRecipeView = Views.createClass<RandRecipeController>()({
  getInitialState: () => ({ scrollView: createRef<ScrollView>(), jumps: 0 }),

  fetchNext() {
    this.state.scrollView.current?.scrollTo({ y: 0 })
    this.setState({ jumps: this.state.jumps + 1 })
    return withLoading(this.action('fetch'))
  },

  render() {
    const recipes = this.props.data.get('recipes')
    return (
      <>
        <NavBar title="发现" left={{ type: 'back' }} />
        <ScrollPage ref={this.state.scrollView}>
          {recipes.isEmpty() && <EmptyList />}
          {recipes.map((recipe) => (
            <Boundary key={recipe.get('key')}>
              <RandRecipeCell
                data={recipe}
                like={() => this.action('like', recipe.get('key'))}
                reward={() => this.action('reward', recipe.get('key'))}
              />
            </Boundary>
          ))}
          <NextBatchButton onPress={this.fetchNext} />
        </ScrollPage>
        {/* A recipe has come under the finger. */}
        {this.state.jumps > 0 && <SecondTapShield key={this.state.jumps} />}
      </>
    )
  },
})
