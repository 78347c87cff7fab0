import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import { CandidateCell } from './CandidateCell'
import type { CandidateController } from './CandidateController'

export function CandidateView({ candidateComponentData, action }: PageProps<CandidateController>) {
  const vote = useStableCallback((key: RowKey) => action('likeCandidateComponent', key))
  return (
    <View style={styles.page}>
      <NavBar title="入围作品" left={{ type: 'back' }} />
      <ListView {...getListProps(candidateComponentData)} cell={CandidateCell} action={vote} onTop={undefined} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
