import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { CollectionActivityController } from './CollectionActivityController'
import { TabbedCollectionList } from './TabbedCollectionList'

export function CollectionActivityView({
  activity,
  list,
  selectedIndex,
  action,
}: PageProps<CollectionActivityController>) {
  return (
    <>
      <NavBar title="所有食单" left={{ type: 'back' }} />
      <TabbedCollectionList
        rules={activity.get('activityIntroduce')}
        list={list}
        selectedIndex={selectedIndex}
        fetch={(index) => action('fetch', index)}
      />
      <BottomButton title="参与活动" onPress={() => action('join')} />
    </>
  )
}
