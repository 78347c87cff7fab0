import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface CourseDirectoryCellProps {
  image?: string
  title: string
  /** Whether the user owns the series. */
  isApply: boolean
  hasTrySeeVideo?: boolean
  onPress(): void
  /** Called when the user taps the button that opens the videos of the course. */
  onPressTrysee(): void
}

/** A row in the list of courses that belong to a series. */
export function CourseDirectoryCell(props: CourseDirectoryCellProps) {
  const { image, title, isApply, hasTrySeeVideo, onPress, onPressTrysee } = props
  return (
    <Pressable style={styles.row} onPress={onPress}>
      <ScaleImage image={image} width={rpx(260)} scale={146 / 260} style={styles.cover}>
        {isApply && <SignedImage source={pictures.playIcon} style={styles.play} />}
      </ScaleImage>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {(isApply || hasTrySeeVideo) && (
          <Pressable style={[styles.button, isApply && styles.learn]} onPress={onPressTrysee}>
            <Text style={styles.buttonText}>{isApply ? '去上课' : '试看'}</Text>
          </Pressable>
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: rpx(36), marginBottom: rpx(36) },
  cover: { borderRadius: rpx(8) },
  play: { position: 'absolute', left: rpx(103), top: rpx(46), width: rpx(54), height: rpx(54) },
  words: { flex: 1, marginLeft: rpx(24) },
  title: { fontSize: rpx(30), lineHeight: rpx(42), color: colors.black31 },
  button: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: rpx(120),
    height: rpx(54),
    borderRadius: rpx(27),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.golden,
  },
  learn: { backgroundColor: colors.accent },
  buttonText: { fontSize: rpx(26), color: '#fff' },
})
