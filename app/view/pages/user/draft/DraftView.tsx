import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { DraftCell } from './DraftCell'
import type { DraftController } from './DraftController'

export const DraftView = Views.createClass<DraftController>()({
  render() {
    return (
      <View style={styles.page}>
        <NavBar title="草稿箱" left={{ type: 'back' }} />
        <ListView {...listProps(this.props.newData)} cell={DraftCell} />
      </View>
    )
  },
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
