import { StyleSheet } from 'react-native'
import { FollowClientCell } from '@/components/content/FollowClientCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import { notificationSettingsButton } from '../notificationSettingsButton'
import type { RemindFollowController } from './RemindFollowController'

const TABS = [{ tabLabel: '关注' }, { tabLabel: '粉丝' }]

export function FollowListsView({ selectedIndex, followData, action }: PageProps<RemindFollowController>) {
  const follow = useStableCallback((key: RowKey) => action('follow', key))
  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={() => (
          <TabBar
            itemsData={TABS}
            selectedIndex={selectedIndex}
            onPress={(index) => action('fetch', index)}
            tabWidth={120}
            fontSize={15}
            textColor="#E98B71"
          />
        )}
        right={notificationSettingsButton}
      />
      <TabPages selectedIndex={selectedIndex}>
        {followData.map((clients, index) => (
          <ListView
            key={TABS[index].tabLabel}
            {...getListProps(clients)}
            cell={FollowClientCell}
            action={follow}
            style={styles.list}
          />
        ))}
      </TabPages>
    </>
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
