import { StyleSheet } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import type { CheckCoinsController } from './CheckCoinsController'
import { CoinDetailCell } from './CoinDetailCell'

export const CheckCoinsView = Views.createClass<CheckCoinsController>()({
  render() {
    return (
      <>
        <NavBar
          title="我的Mulbo"
          left={{ type: 'back' }}
          right={{ title: '规则', onPress: () => void page.go('/notice/10092') }}
        />
        <ListView {...listProps(this.props.entries)} style={styles.list} cell={CoinDetailCell} />
      </>
    )
  },
})

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
