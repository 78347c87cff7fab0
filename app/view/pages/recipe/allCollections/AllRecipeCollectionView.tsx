import { BottomButton } from '@/components/ui/BottomButton'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import type { AllRecipeCollectionController } from './AllRecipeCollectionController'
import { CollectionCoverCell } from './CollectionCoverCell'

export function AllRecipeCollectionView({ data }: PageProps<AllRecipeCollectionController>) {
  return (
    <>
      <NavBar title="所有食单" left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={CollectionCoverCell} />
      <BottomButton title="推荐我的食单" onPress={() => page.go('activity/recipe/collection')} />
    </>
  )
}
