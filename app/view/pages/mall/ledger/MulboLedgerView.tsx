import { StyleSheet } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { MulboEntryCell } from './MulboEntryCell'
import type { MulboLedgerController } from './MulboLedgerController'

export function MulboLedgerView({ entries }: PageProps<MulboLedgerController>) {
  return (
    <>
      <NavBar
        title="我的Mulbo"
        left={{ type: 'back' }}
        right={{ title: '规则', onPress: () => void page.go('/notice/10092') }}
      />
      <ListView {...getListProps(entries)} style={styles.list} cell={MulboEntryCell} />
    </>
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
