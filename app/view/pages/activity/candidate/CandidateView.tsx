import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { CandidateCell } from './CandidateCell'
import type { CandidateController } from './CandidateController'

export const CandidateView = Views.createClass<CandidateController>()({
  vote(key: number) {
    this.action('likeCandidateComponent', key)
  },

  render() {
    const { candidateComponentData, loginClientId } = this.props
    return (
      <View style={styles.page}>
        <NavBar title="入围作品" left={{ type: 'back' }} />
        <ListView
          {...listProps(candidateComponentData)}
          cell={CandidateCell}
          cellProps={{ loginClientId }}
          action={this.vote}
          onTop={undefined}
        />
      </View>
    )
  },
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
