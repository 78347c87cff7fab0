import { useSyncExternalStore } from 'react'
import { StyleSheet } from 'react-native'
import { onPurchaseChange } from '@/core/purchase/purchase'
import { Text } from '@/core/style/Text'
import { getUnconfirmedCourses } from '@/view/shared/ownership'

interface PendingPaymentNoticeProps {
  /**
   * Type of the purchases in the list below this notice, an `EducationOwnerTypeEnum`. Undefined if the list contains
   * all types.
   */
  ownerType?: number
}

/**
 * Rendered above a list of purchases. Shows a notice while a recent purchase is missing in the list, because the server
 * hasn't confirmed the payment yet.
 */
export function PendingPaymentNotice({ ownerType }: PendingPaymentNoticeProps) {
  const isMissing = useSyncExternalStore(onPurchaseChange, () => getUnconfirmedCourses(ownerType).length > 0)
  return isMissing ? <Text style={styles.notice}>刚才的付款正在确认，请稍等</Text> : null
}

const styles = StyleSheet.create({
  notice: { padding: 12, fontSize: 13, textAlign: 'center', color: '#8A6656', backgroundColor: '#FCF4F1' },
})
