import { useState } from 'react'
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

export interface RecipeEntry extends SelectableRow {
  contentId: number
  link: string
  coverImage?: string
  /** First part of the title, shown directly before `coverTitle`. */
  prefixTitle?: string
  coverTitle?: string
  coverSummary?: string
  /** Ingredients. If they are missing, the row shows `coverSummary` instead. */
  material?: { name: string }[]
  clientName?: string
  collectNum?: number
  dishNum?: number
}

interface RecipeEntryCellProps<Entry> {
  data: Entry
  /** Selects or deselects the row. Called when the row is pressed in edit mode. */
  select?(key: RowKey): void
  /** Called with the recipe when it is pressed, instead of opening it: for pages where the user picks a recipe. */
  choose?(entry: Entry): void
}

export function RecipeEntryCell<Entry extends Immutable<RecipeEntry>>(props: RecipeEntryCellProps<Entry>) {
  const { data, select, choose } = props
  const [isTitleLong, setTitleLong] = useState(false)
  const isEdited = data.get('isEdited')
  const material = data.get('material')
  const details = material ? material.map((one) => one.get('name')).join('、') : data.get('coverSummary')
  const [collectNum = 0, dishNum = 0] = [data.get('collectNum'), data.get('dishNum')]
  const counts = (collectNum > 0 ? `${collectNum}人收藏 ` : '') + (dishNum > 0 ? `  ${dishNum}人做过` : '')

  const press = () => {
    if (isEdited) select?.(data.get('key'))
    else if (choose) choose(data)
    else page.go(data.get('link'))
  }

  return (
    <Pressable style={styles.row} onPress={press}>
      {isEdited && <CheckBox isChecked={Boolean(data.get('isSelected'))} />}
      <ScaleImage image={data.get('coverImage')} width={rpx(260)} scale={200 / 260} style={styles.cover} />
      <View style={styles.texts}>
        <Text
          numberOfLines={2}
          style={styles.title}
          onLayout={({ nativeEvent }) => setTitleLong(nativeEvent.layout.height > TITLE_LINE_HEIGHT * 1.1)}
        >
          {data.get('prefixTitle')}
          {data.get('coverTitle')}
        </Text>
        {!isTitleLong && Boolean(details) && (
          <Text numberOfLines={1} style={styles.details}>
            {details}
          </Text>
        )}
        <Text numberOfLines={1} style={styles.details}>
          {data.get('clientName')}
        </Text>
        <Text numberOfLines={1} style={styles.details}>
          {counts}
        </Text>
      </View>
    </Pressable>
  )
}

const TITLE_LINE_HEIGHT = rpx(50)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  texts: { flex: 1, height: rpx(200), justifyContent: 'space-between' },
  title: { fontSize: rpx(34), lineHeight: TITLE_LINE_HEIGHT, fontWeight: 'bold', color: colors.black31 },
  details: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
})
