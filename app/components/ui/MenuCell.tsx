import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

const MAX_MEDALS = 4

interface MenuCellProps {
  image?: ScaleImageProps['image']
  title: string
  /** Rendered after the title. */
  content?: ReactNode
  onPress?(): void
  /** Shows a dot if it's greater than 0. */
  badge?: number
  medalData?: Immutable<{ medalId: number; image: string }[]>
  /** Shows an arrow at the right edge. */
  rightIcon?: boolean
  bottomBorder?: boolean
  bottomBorderStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

export function MenuCell({ image, title, content, onPress, badge, medalData, rightIcon, ...rest }: MenuCellProps) {
  return (
    <TouchableOpacity style={[styles.row, rest.style]} onPress={onPress}>
      {image && <ScaleImage image={image} width={24} scale={1} style={styles.icon} />}
      <Text numberOfLines={1} style={[styles.title, !medalData && styles.wide]}>
        {title}
      </Text>
      {content}
      {medalData && (
        <View style={styles.medals}>
          {medalData.take(MAX_MEDALS).map((medal) => (
            <ScaleImage
              key={medal.get('medalId')}
              image={medal.get('image')}
              width={24}
              scale={1}
              style={styles.medal}
            />
          ))}
        </View>
      )}
      {rightIcon && <SignedImage source={images.client.accessory} style={styles.arrow} />}
      <Badge number={badge} numberHidden style={styles.badge} />
      {rest.bottomBorder && <View style={[styles.line, rest.bottomBorderStyle]} />}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: '#fff',
  },
  icon: { marginRight: 5 },
  title: { fontSize: 16, lineHeight: 24, color: colors.blackA },
  wide: { flex: 1 },
  medals: { flex: 1, flexDirection: 'row', marginLeft: 15 },
  medal: { marginHorizontal: 5 },
  arrow: { width: 13, height: 13, tintColor: common.color.grayTabbarColor },
  badge: { top: 15, left: 105 },
  line: {
    position: 'absolute',
    left: 15,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: common.color.lightgrayBorderColor,
  },
})
