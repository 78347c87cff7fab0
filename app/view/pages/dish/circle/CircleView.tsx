import { StyleSheet } from 'react-native'
import { FeedCell } from '@/components/content/FeedCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { NewPostButton, newPostButtonPaddingStyle } from '../topic/NewPostButton'
import { TopicNavBar } from '../topic/TopicNavBar'
import type { BakingCircleController } from './BakingCircleController'

const TABS = [{ tabLabel: '最热' }, { tabLabel: '最新' }]
/** Value of `isShow` for circles (topics) in which users post photos of dishes. */
const DISH_TOPIC_TYPE = 4

export function CircleView({
  communityData: circle,
  selectedIndex,
  lists,
  feedActions,
  action,
}: PageProps<BakingCircleController>) {
  return (
    <>
      <TopicNavBar
        title={circle.get('title')}
        isFollow={circle.get('isFollow')}
        onFollow={() => action('followCommunity')}
      />
      <TabBar
        itemsData={TABS}
        selectedIndex={selectedIndex}
        onIndexChange={(index) => action('setSelectedIndex', index)}
        tabWidth={200}
        style={styles.tabs}
      />
      <TabPages selectedIndex={selectedIndex}>
        {lists.map((posts, index) => (
          <ListView
            key={TABS[index].tabLabel}
            {...getListProps(posts)}
            cell={FeedCell}
            action={feedActions}
            onTop={() => action('fetch')}
            contentContainerStyle={newPostButtonPaddingStyle}
          />
        ))}
      </TabPages>
      {circle.get('isShow') === DISH_TOPIC_TYPE && (
        <NewPostButton
          title="参与话题"
          onPress={() => page.go(withQuery('/dish/edit', { communityId: circle.get('communityId') }))}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ tabs: { backgroundColor: '#fff' } })
