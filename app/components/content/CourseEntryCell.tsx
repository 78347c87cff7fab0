import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { CheckBox } from '@/components/ui/CheckBox'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import type { SelectableRow } from '@/core/list/SelectableList'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { CourseCardData } from './CourseCard'

interface CourseEntryCellProps {
  data: Immutable<CourseCardData & SelectableRow & { clientName?: string }>
  /** Selects or deselects the row. Called when the row is pressed in edit mode. */
  select?(key: RowKey): void
  /** Called with the course's link after the course has been opened. */
  onPress?(link: string): void
  /** Short label in the top left corner of the cover. */
  tag?: string
  /** Shown below the title instead of the number of learners and the teacher's name. */
  children?: ReactNode
}

const MAX_SHOWN_LEARNER_COUNT = 1000

export function CourseEntryCell({ data, select, onPress, tag, children }: CourseEntryCellProps) {
  const isEdited = data.get('isEdited')
  const buyNum = data.get('buyNum') ?? 0
  const teacher = data.get('clientName')

  const press = () => {
    if (isEdited) return select?.(data.get('key'))
    const link = data.get('link')
    page.go(link)
    onPress?.(link)
  }

  return (
    <Pressable style={styles.row} onPress={press}>
      {isEdited && <CheckBox isChecked={Boolean(data.get('isSelected'))} />}
      <ScaleImage image={data.get('image')} width={rpx(260)} scale={200 / 260} style={styles.cover}>
        {tag && <Text style={styles.tag}>{tag}</Text>}
      </ScaleImage>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {data.get('title')}
        </Text>
        {children ?? (
          <View>
            <Text style={styles.details}>
              {buyNum > MAX_SHOWN_LEARNER_COUNT ? `${MAX_SHOWN_LEARNER_COUNT}+` : buyNum}人学过
            </Text>
            <Text numberOfLines={1} style={styles.details}>
              {teacher ? `导师：${teacher}` : '限时优惠'}
            </Text>
          </View>
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  tag: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: rpx(12),
    borderBottomRightRadius: rpx(8),
    fontSize: rpx(22),
    lineHeight: rpx(36),
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: colors.orangeA,
  },
  texts: { flex: 1, height: rpx(200), justifyContent: 'space-between' },
  title: { fontSize: rpx(34), lineHeight: rpx(50), fontWeight: 'bold', color: colors.black31 },
  details: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
})
