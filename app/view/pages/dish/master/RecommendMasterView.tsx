import { StyleSheet } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { ShowMasterController } from './ShowMasterController'
import { WaterfallCell } from './WaterfallCell'

export const RecommendMasterView = Views.createClass<ShowMasterController>()({
  render() {
    const { isRecommend, data, ads, feedActions } = this.props
    return (
      <>
        <NavBar title={isRecommend ? '精选' : '达人动态'} left={{ type: 'back' }} />
        <ListView
          {...listProps(data)}
          cell={WaterfallCell}
          cellProps={{ ads }}
          action={feedActions}
          style={styles.list}
        />
      </>
    )
  },
})

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
