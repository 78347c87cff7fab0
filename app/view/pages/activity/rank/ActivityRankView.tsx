import { getListProps, ListView } from '@/components/ui/ListView'
import { LoadingPage } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { ActivityRankCell } from './ActivityRankCell'
import type { ActivityRankController } from './ActivityRankController'
import { WishRankCell, WomenRankCell } from './CardRankCell'

const cellsByKind: Partial<Record<number, typeof ActivityRankCell>> = {
  [Kind.WISH_CARD]: WishRankCell,
  [Kind.WOMEN_DAY]: WomenRankCell,
}

const TITLE = '排行榜'

export function ActivityRankView({
  activityData,
  rankComponentData,
  loading,
  action,
}: PageProps<ActivityRankController>) {
  if (!rankComponentData) return <LoadingPage title={TITLE} {...loading} />
  const type = activityData.get('activityAwardType')
  return (
    <>
      <NavBar title={TITLE} left={{ type: 'back' }} />
      <ListView
        {...getListProps(rankComponentData)}
        cell={cellsByKind[type] ?? ActivityRankCell}
        cellProps={{ type }}
        onTop={undefined}
        onBottom={() => action('fetchMore')}
      />
    </>
  )
}
