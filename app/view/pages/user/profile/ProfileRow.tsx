import type { ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'

interface ProfileRowProps {
  label?: string
  /** The current value: a text or another element. */
  children?: ReactNode
  /** Shows the whole text, not only its first line. */
  multiline?: boolean
  /** Label for what a tap does, e.g. "更改" (change). */
  actionTitle?: string
  /** Adds a gap above the row, because it's the first one of a group. */
  isFirst?: boolean
  onPress(): void
}

export const ProfileRow = (props: ProfileRowProps) => {
  const { label, children, multiline, actionTitle, isFirst, onPress } = props
  const isText = typeof children === 'string'
  return (
    <TouchableOpacity style={[styles.row, isFirst ? styles.apart : styles.line]} onPress={onPress}>
      {label && <Text style={[styles.text, styles.label]}>{label}</Text>}
      {isText ? (
        <Text numberOfLines={multiline ? undefined : 1} style={[styles.text, styles.value]}>
          {children}
        </Text>
      ) : (
        <View style={styles.value}>{children}</View>
      )}
      {actionTitle && <Text style={styles.action}>{actionTitle}</Text>}
      <SignedImage source={images.client.accessory} style={styles.arrow} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: '#fff',
  },
  apart: { marginTop: 10 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: common.color.lightgrayBorderColor },
  text: { fontSize: 15, lineHeight: 22, color: colors.blackA },
  label: { marginRight: 10 },
  // Without `minWidth`, a long link would make the row wider than the browser window.
  value: { flex: 1, minWidth: 0, marginRight: 10 },
  action: { marginRight: 8, fontSize: 14, color: common.color.lightgrayFontColor },
  arrow: { width: 13, height: 13, tintColor: common.color.grayTabbarColor },
})
