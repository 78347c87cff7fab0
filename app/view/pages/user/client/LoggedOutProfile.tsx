import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

export const LoggedOutProfile = () => (
  <View style={styles.page}>
    <NavBar title="我" />
    <EmptyList text="登录后，这里有你的食谱和作品" />
    <FilledButton title="登录" onPress={() => page.checkLogin()} />
  </View>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
