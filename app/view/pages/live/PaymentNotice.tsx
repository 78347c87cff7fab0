import { useSyncExternalStore } from 'react'
import { StyleSheet } from 'react-native'
import { onPurchase } from '@/core/purchase/purchase'
import { Text } from '@/core/style/Text'
import { getUnconfirmedCourses } from '@/view/shared/ownership'

interface PaymentNoticeProps {
  /** The list shows only purchases of this `EducationOwnerTypeEnum`. */
  ownerType?: number
}

/** Stands above a list of what the user has bought as long as a payment is missing in it. */
export function PaymentNotice({ ownerType }: PaymentNoticeProps) {
  const isMissing = useSyncExternalStore(onPurchase, () => getUnconfirmedCourses(ownerType).length > 0)
  return isMissing ? <Text style={styles.notice}>刚才的付款正在确认，请稍等</Text> : null
}

const styles = StyleSheet.create({
  notice: { padding: 12, fontSize: 13, textAlign: 'center', color: '#8A6656', backgroundColor: '#FCF4F1' },
})
