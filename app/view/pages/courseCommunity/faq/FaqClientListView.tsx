import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import { FaqCell } from './FaqCell'
import type { FaqClientListController } from './FaqClientListController'

export function FaqClientListView({ data, action }: PageProps<FaqClientListController>) {
  const like = useStableCallback((key: RowKey) => action('like', key))
  return (
    <View style={styles.page}>
      <NavBar title="我的提问" left={{ type: 'back' }} />
      {data && (
        <ListView
          {...getListProps(data)}
          cell={FaqCell}
          cellProps={{ showReadColor: true }}
          action={like}
          initialNumToRender={10}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
