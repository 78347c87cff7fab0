import { Image } from 'expo-image'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { page } from './page'

interface ErrorPageProps {
  onReload(): void
  /** Hides the back button, for screens whose navigation bar already has one. */
  backHidden?: boolean
}

/** Shown in place of a screen that failed to load or render. */
export function ErrorPage({ onReload, backHidden }: ErrorPageProps) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>抱歉，页面无法访问</Text>
      <View style={styles.buttons}>
        <IconButton icon={pictures.errorReloadIcon} label="刷新" onPress={onReload} />
        {!backHidden && <IconButton icon={pictures.errorBackIcon} label="返回" onPress={() => page.back()} />}
      </View>
    </View>
  )
}

function IconButton({ icon, label, onPress }: { icon: number; label: string; onPress: () => void }) {
  return (
    <TouchableOpacity style={styles.choice} onPress={onPress}>
      <Image source={icon} style={styles.icon} tintColor={colors.orangeA} />
      <Text style={styles.label}>{label}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: rpx(750), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  text: { fontSize: rpx(32), color: colors.black31 },
  buttons: { flexDirection: 'row', marginTop: rpx(60) },
  choice: { alignItems: 'center', marginHorizontal: rpx(50) },
  icon: { width: rpx(60), height: rpx(60) },
  label: { marginTop: rpx(16), fontSize: rpx(28), color: colors.blackA },
})
