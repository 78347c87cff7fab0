import { Pressable, StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { SlideModal } from '@/components/ui/SlideModal'
import type { PageState } from '@/core/list/PageHelper'
import { colors } from '@/core/style/colors'
import { dimLayer } from '@/core/style/dimLayer'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { FaqItem } from './courseFaq'
import { SimilarFaqRow } from './SimilarFaqRow'

interface SimilarFaqAlertProps {
  visible: boolean
  searchData?: PageState<FaqItem>
  /** The question is asked all the same. Until its promise settles the button is pale. */
  onAsk(): unknown
  onClose(): void
}

/** So many rows fit without a list that scrolls. */
const FEW = 3

/** Shows who is about to ask that others have done so. */
export function SimilarFaqAlert({ visible, searchData, onAsk, onClose }: SimilarFaqAlertProps) {
  const rows = searchData?.get('data')
  const [ask, isAsking] = useOneAtATime(onAsk)
  return (
    <SlideModal visible={visible} fades onDismiss={onClose}>
      <View style={styles.layer}>
        <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={onClose} />
        <View style={styles.box}>
          <Text style={styles.title}>已有相似问题，去看看？</Text>
          {searchData && rows && rows.size > FEW ? (
            <View style={styles.list}>
              <ListView
                {...listProps(searchData)}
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

const WIDTH = rpx(650)

const styles = StyleSheet.create({
  layer: dimLayer(0.5),
  box: { width: WIDTH, borderRadius: rpx(16), backgroundColor: '#fff' },
  title: { marginVertical: rpx(36), fontSize: rpx(34), fontWeight: 'bold', textAlign: 'center', color: colors.black31 },
  list: { height: rpx(644) },
  more: { width: WIDTH },
  button: { height: rpx(100), alignItems: 'center', justifyContent: 'center' },
  pale: { opacity: 0.5 },
  ask: { fontSize: rpx(32), fontWeight: 'bold', color: colors.orangeB },
})
