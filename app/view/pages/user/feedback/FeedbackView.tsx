import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import type { AccountFeedbackController } from './AccountFeedbackController'
import { FeedbackCell } from './FeedbackCell'
import { FeedbackInput } from './FeedbackInput'

export function FeedbackView({ data, action }: PageProps<AccountFeedbackController>) {
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} />
      <ListView {...getListProps(data)} inverted cell={FeedbackCell} onTop={() => action('fetch')} />
      <FeedbackInput send={(description) => action('addComplaint', description)} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
})
