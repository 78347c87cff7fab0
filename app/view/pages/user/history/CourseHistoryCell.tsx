import { Pressable, StyleSheet, View } from 'react-native'
import { CheckBox } from '@/components/ui/CheckBox'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { CourseHistoryRow } from '@/view/shared/clientHistoryModel'

interface CourseHistoryCellProps {
  data: Immutable<CourseHistoryRow>
  /** Ticks the row in edit mode. */
  select?(key: RowKey): void
}

const MOST_LEARNERS = 1000

/** A course that the user has opened. */
export function CourseHistoryCell({ data, select }: CourseHistoryCellProps) {
  const isEdited = data.get('isEdited')
  const buyNum = data.get('buyNum')
  const teacher = data.get('clientName')
  return (
    <Pressable style={styles.row} onPress={() => (isEdited ? select?.(data.get('key')) : page.go(data.get('link')))}>
      {isEdited && <CheckBox isChecked={Boolean(data.get('isSelected'))} />}
      <ScaleImage image={data.get('image')} width={rpx(260)} scale={200 / 260} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {data.get('title')}
        </Text>
        <View>
          <Text style={styles.details}>{buyNum > MOST_LEARNERS ? `${MOST_LEARNERS}+` : buyNum}人学过</Text>
          <Text numberOfLines={1} style={styles.details}>
            {teacher ? `导师：${teacher}` : '限时优惠'}
          </Text>
        </View>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  texts: { flex: 1, height: rpx(200), justifyContent: 'space-between' },
  title: { fontSize: rpx(34), lineHeight: rpx(50), fontWeight: 'bold', color: colors.black31 },
  details: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
})
