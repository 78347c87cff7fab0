import type { List } from 'immutable'
import { Pressable, StyleSheet } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { rpx } from '@/core/style/rpx'
import type { Homework } from './homework'

/** So many pictures fill a row. */
export const HOMEWORK_PER_ROW = 4

interface HomeworkRowProps {
  title: string
  moreTitle: string
  homework: List<Homework>
  /** Leads to all of it, from anywhere in the block. */
  onPress(): void
}

/** The first pictures of what students have made. They have their room before they come. */
export const HomeworkRow = ({ title, moreTitle, homework, onPress }: HomeworkRowProps) => (
  <Pressable style={styles.block} onPress={onPress}>
    <SectionTitle title={title} moreTitle={moreTitle} onPressMore={onPress} />
    <Pressable accessibilityLabel={title} style={styles.row} onPress={onPress}>
      {homework.take(HOMEWORK_PER_ROW).map((one) => (
        <ScaleImage
          key={one.get('key')}
          image={one.get('dishImage') || one.get('coverImage')}
          width={PICTURE_SIZE}
          scale={1}
          style={styles.cover}
        />
      ))}
    </Pressable>
  </Pressable>
)

const PICTURE_SIZE = rpx(165)

const styles = StyleSheet.create({
  block: { paddingBottom: rpx(30), backgroundColor: '#fff' },
  row: { flexDirection: 'row', gap: rpx(10), minHeight: PICTURE_SIZE, marginTop: rpx(24), marginHorizontal: rpx(30) },
  cover: { borderRadius: rpx(8) },
})
