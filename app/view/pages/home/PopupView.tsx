import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface PopupViewProps extends OverlayProps {
  image: string
  url: string
}

/** A promotion that covers the home page: a picture and a button, which both open `url`. */
export function PopupView({ image, url, _viewNode }: PopupViewProps) {
  const close = () => page.hideView(_viewNode)
  const open = () => {
    page.go(url)
    close()
  }
  return (
    <View style={styles.layer}>
      <View>
        <Pressable onPress={open}>
          <ScaleImage image={image} width={common.size.width - 60} />
        </Pressable>
        <TouchableOpacity style={styles.close} hitSlop={10} onPress={close} accessibilityLabel="关闭">
          <SignedImage source={pictures.closeIcon} style={styles.closeIcon} tintColor={colors.blackA} />
        </TouchableOpacity>
      </View>
      <TouchableOpacity style={styles.button} onPress={open}>
        <Text style={styles.title}>立即参与</Text>
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.6),
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FEC643',
  },
  closeIcon: { width: 12, height: 12 },
  button: {
    width: 175,
    height: 50,
    marginTop: 30,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeA,
  },
  title: { fontSize: 21, color: '#fff' },
})
