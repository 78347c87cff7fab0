import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { ShareNavBar } from '../promoted/ShareNavBar'
import { GROUPBUY_BAR_HEIGHT, GroupbuyBar, IndividualPurchaseBar } from './GroupbuyBar'
import { GroupbuyClientCell } from './GroupbuyClientCell'
import type { GroupbuyController } from './GroupbuyController'
import { GroupbuyHeader } from './GroupbuyHeader'
import { INDIVIDUAL_PURCHASE_TYPE } from './groupbuyTypes'

export function GroupbuyView({ data, allClientData, isJoining, groupState, action }: PageProps<GroupbuyController>) {
  const isIndividualPurchase = data.get('groupBuyType') === INDIVIDUAL_PURCHASE_TYPE
  const header = (
    <GroupbuyHeader
      data={data}
      isIndividualPurchase={isIndividualPurchase}
      groupState={groupState}
      onChangeState={(state) => action('changeState', state)}
    />
  )
  return (
    <View style={styles.page}>
      <ShareNavBar title={data.get('coverTitle')} data={data} image={data.get('image')} />
      {isIndividualPurchase ? (
        <PageScrollView contentContainerStyle={styles.content}>{header}</PageScrollView>
      ) : (
        <ListView
          {...getListProps(allClientData)}
          cell={GroupbuyClientCell}
          contentContainerStyle={styles.content}
          renderHeader={() => header}
          onTop={() => action('fetch')}
        />
      )}
      {isIndividualPurchase ? (
        <IndividualPurchaseBar link={data.getIn(['item', 'link']) as string} />
      ) : (
        <GroupbuyBar data={data} groupState={groupState} isJoining={isJoining} action={action} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  content: { paddingBottom: GROUPBUY_BAR_HEIGHT },
})
