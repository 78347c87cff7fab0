import { Image } from 'expo-image'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { page } from './page'

interface ErrorPageProps {
  onReload(): void
  /** For what stands below a bar that leads back. */
  backHidden?: boolean
}

/** What a screen shows that could not be loaded, built or drawn. */
export function ErrorPage({ onReload, backHidden }: ErrorPageProps) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>抱歉，页面无法访问</Text>
      <View style={styles.buttons}>
        <Choice icon={pictures.errorReloadIcon} label="刷新" onPress={onReload} />
        {!backHidden && <Choice icon={pictures.errorBackIcon} label="返回" onPress={() => page.back()} />}
      </View>
    </View>
  )
}

function Choice({ icon, label, onPress }: { icon: number; label: string; onPress: () => void }) {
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
