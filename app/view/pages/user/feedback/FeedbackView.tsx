import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import type { AccountFeedbackController } from './AccountFeedbackController'
import { FeedbackCell } from './FeedbackCell'
import { FeedbackInput } from './FeedbackInput'

export const FeedbackView = Views.createClass<AccountFeedbackController>()({
  render() {
    return (
      <View style={styles.page}>
        <NavBar left={{ type: 'back' }} />
        <ListView {...listProps(this.props.data)} inverted cell={FeedbackCell} onTop={() => this.action('fetch')} />
        <FeedbackInput send={(description) => this.action('addComplaint', description)} />
      </View>
    )
  },
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
})
