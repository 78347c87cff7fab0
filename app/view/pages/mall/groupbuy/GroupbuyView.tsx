import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { ScrollPage } from '@/components/ui/ScrollPage'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { PromotedNavBar } from '../promoted/PromotedNavBar'
import { BAR_HEIGHT, GroupbuyBar, PlainItemBar } from './GroupbuyBar'
import { GroupbuyClientCell } from './GroupbuyClientCell'
import type { GroupbuyController } from './GroupbuyController'
import { GroupbuyHeader } from './GroupbuyHeader'
import { PLAIN_ITEM } from './groupbuyTypes'

export function GroupbuyView({ data, allClientData, isJoining, groupState, action }: PageProps<GroupbuyController>) {
  const isPlain = data.get('groupBuyType') === PLAIN_ITEM
  const header = (
    <GroupbuyHeader
      data={data}
      isPlain={isPlain}
      groupState={groupState}
      onChangeState={(state) => action('changeState', state)}
    />
  )
  return (
    <View style={styles.page}>
      <PromotedNavBar title={data.get('coverTitle')} data={data} image={data.get('image')} />
      {isPlain ? (
        <ScrollPage contentContainerStyle={styles.content}>{header}</ScrollPage>
      ) : (
        <ListView
          {...listProps(allClientData)}
          cell={GroupbuyClientCell}
          contentContainerStyle={styles.content}
          renderHeader={() => header}
          onTop={() => action('fetch')}
        />
      )}
      {isPlain ? (
        <PlainItemBar link={data.getIn(['item', 'link']) as string} />
      ) : (
        <GroupbuyBar data={data} groupState={groupState} isJoining={isJoining} action={action} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  content: { paddingBottom: BAR_HEIGHT },
})
