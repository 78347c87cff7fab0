import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { FaqCell } from './FaqCell'
import type { FaqClientListController } from './FaqClientListController'

export const FaqClientListView = Views.createClass<FaqClientListController>()({
  like(key: RowKey) {
    this.action('like', key)
  },

  render() {
    const { data } = this.props
    return (
      <View style={styles.page}>
        <NavBar title="我的提问" left={{ type: 'back' }} />
        {data && (
          <ListView
            {...listProps(data)}
            cell={FaqCell}
            cellProps={{ showReadColor: true }}
            action={this.like}
            initialNumToRender={10}
          />
        )}
      </View>
    )
  },
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
