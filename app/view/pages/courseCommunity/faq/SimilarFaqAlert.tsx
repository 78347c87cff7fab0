import { Pressable, StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { SlideModal } from '@/components/ui/SlideModal'
import type { PageState } from '@/core/list/PageHelper'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { FaqItem } from './courseFaq'
import { SimilarFaqRow } from './SimilarFaqRow'

interface SimilarFaqAlertProps {
  visible: boolean
  searchData?: PageState<FaqItem>
  /**
   * Called when the user wants to ask the question anyway. If it returns a promise, the button is dimmed and ignores
   * taps until the promise settles.
   */
  onAsk(): unknown
  onClose(): void
}

const MAX_ROWS_WITHOUT_SCROLLING = 3

/**
 * An alert that appears before a question is posted if similar ones exist. The user can open one of them, or ask
 * anyway.
 */
export function SimilarFaqAlert({ visible, searchData, onAsk, onClose }: SimilarFaqAlertProps) {
  const rows = searchData?.get('data')
  const [ask, isAsking] = useOneAtATime(onAsk)
  return (
    <SlideModal visible={visible} fades onDismiss={onClose}>
      <View style={styles.layer}>
        <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={onClose} />
        <View style={styles.box}>
          <Text style={styles.title}>已有相似问题，去看看？</Text>
          {searchData && rows && rows.size > MAX_ROWS_WITHOUT_SCROLLING ? (
            <View style={styles.list}>
              <ListView
                {...getListProps(searchData)}
                cell={SimilarFaqRow}
                cellProps={{ isInAlert: true }}
                onTop={undefined}
                buttonMoreStyle={styles.more}
              />
            </View>
          ) : (
            rows?.map((faq) => <SimilarFaqRow key={faq.get('key')} data={faq} isInAlert />)
          )}
          <Pressable accessibilityRole="button" style={[styles.button, isAsking && styles.pale]} onPress={ask}>
            <Text style={styles.ask}>继续提问</Text>
          </Pressable>
        </View>
      </View>
    </SlideModal>
  )
}

const ALERT_WIDTH = rpx(650)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  box: { width: ALERT_WIDTH, borderRadius: rpx(16), backgroundColor: '#fff' },
  title: { marginVertical: rpx(36), fontSize: rpx(34), fontWeight: 'bold', textAlign: 'center', color: colors.black31 },
  list: { height: rpx(644) },
  more: { width: ALERT_WIDTH },
  button: { height: rpx(100), alignItems: 'center', justifyContent: 'center' },
  pale: { opacity: 0.5 },
  ask: { fontSize: rpx(32), fontWeight: 'bold', color: colors.orangeB },
})
