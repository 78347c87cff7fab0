import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { DraftCell } from './DraftCell'
import type { DraftController } from './DraftController'

export function DraftView({ newData }: PageProps<DraftController>) {
  return (
    <View style={styles.page}>
      <NavBar title="草稿箱" left={{ type: 'back' }} />
      <ListView {...getListProps(newData)} cell={DraftCell} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
