import { StyleSheet } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { DiscoverCircleController } from './DiscoverCircleController'
import { TopicCell } from './TopicCell'

export const DiscoverCircleView = Views.createClass<DiscoverCircleController>()({
  render() {
    return (
      <>
        <NavBar title="厨房话题" left={{ type: 'back' }} />
        <ListView {...listProps(this.props.limitData)} cell={TopicCell} numColumns={2} style={styles.list} />
      </>
    )
  },
})

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
