import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { PendingPaymentNotice } from '../PendingPaymentNotice'
import { AppliedCourseRow } from './AppliedCourseRow'
import type { ClientCourseController } from './ClientCourseController'
import { TopStudentBanner } from './TopStudentBanner'

export function ClientCourseView({ normal, unsubmited, opensHomeworkTab }: PageProps<ClientCourseController>) {
  const [selectedIndex, setSelectedIndex] = useState(opensHomeworkTab ? 1 : 0)
  const tabs = [{ tabLabel: '全部' }, { tabLabel: '待交作业', badage: unsubmited.get('count') }]
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        title={() => (
          <TabBar
            itemsData={tabs}
            selectedIndex={selectedIndex}
            onIndexChange={setSelectedIndex}
            tabWidth={242}
            lineWidth={12}
            fontSize={15}
            textColor={colors.accent}
            textStyle={styles.tab}
          />
        )}
        right={{ source: images.common.search, title: '搜索', onPress: () => page.go('/live/client/course/search') }}
      />
      <PendingPaymentNotice />
      <TabPages selectedIndex={selectedIndex}>
        <ListView {...getListProps(normal)} cell={AppliedCourseRow} />
        <ListView
          {...getListProps(unsubmited)}
          cell={AppliedCourseRow}
          renderHeader={() => (
            <>
              <TopStudentBanner />
              {unsubmited.get('data').isEmpty() && !unsubmited.get('hasMore') && <EmptyList />}
            </>
          )}
        />
      </TabPages>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' }, tab: { fontWeight: 'bold' } })
