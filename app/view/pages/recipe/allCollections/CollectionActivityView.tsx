import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { CollectionActivityController } from './CollectionActivityController'
import { CollectionActivityList } from './CollectionActivityList'

export const CollectionActivityView = Views.createClass<CollectionActivityController>()({
  render() {
    const { activity, list, selectedIndex } = this.props
    return (
      <>
        <NavBar title="所有食单" left={{ type: 'back' }} />
        <CollectionActivityList
          rules={activity.get('activityIntroduce')}
          list={list}
          selectedIndex={selectedIndex}
          fetch={(index) => this.action('fetch', index)}
        />
        <BottomButton title="参与活动" onPress={() => this.action('join')} />
      </>
    )
  },
})
