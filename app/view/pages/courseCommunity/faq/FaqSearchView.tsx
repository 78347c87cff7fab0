import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { Views } from '@/core/framework/Views'
import { FaqCell } from './FaqCell'
import type { FaqSearchController } from './FaqSearchController'

export const FaqSearchView = Views.createClass<FaqSearchController>()({
  getInitialState: () => ({ text: '' }),

  search() {
    this.action('searchFaq', this.state.text)
  },

  render() {
    const { data, keyword } = this.props
    return (
      <View style={styles.page}>
        <NavBar
          left={{ type: 'back' }}
          title={() => (
            <SearchInputBar
              placeholder="请输入问题关键字，如：开裂"
              autoFocus
              onTextChange={(text) => this.setState({ text })}
              onSend={this.search}
            />
          )}
          right={{ title: '搜索', onPress: this.search }}
        />
        {data && (
          <ListView
            {...listProps(data)}
            cell={FaqCell}
            cellProps={{ keyword }}
            keyboardDismissMode="on-drag"
            keyboardShouldPersistTaps="handled"
            renderEmpty={() => <EmptyList text="暂无搜索结果" />}
          />
        )}
      </View>
    )
  },
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
