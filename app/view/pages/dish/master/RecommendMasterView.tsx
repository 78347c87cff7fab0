import { StyleSheet } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { ShowMasterController } from './ShowMasterController'
import { WaterfallCell } from './WaterfallCell'

export function RecommendMasterView({ isRecommend, data, ads, feedActions }: PageProps<ShowMasterController>) {
  return (
    <>
      <NavBar title={isRecommend ? '精选' : '达人动态'} left={{ type: 'back' }} />
      <ListView
        {...getListProps(data)}
        cell={WaterfallCell}
        cellProps={{ ads }}
        action={feedActions}
        style={styles.list}
      />
    </>
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
