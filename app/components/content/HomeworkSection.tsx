import type { List } from 'immutable'
import { Pressable, StyleSheet } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { rpx } from '@/core/style/rpx'
import type { Homework } from './homework'

/** Number of pictures in the section, which has a single row. */
export const HOMEWORK_PER_ROW = 4

interface HomeworkSectionProps {
  title: string
  moreTitle: string
  homework: List<Homework>
  /** Should open the list of all homework. */
  onPress(): void
}

export const HomeworkSection = ({ title, moreTitle, homework, onPress }: HomeworkSectionProps) => (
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
