import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { eager } from '@/core/router/page'
import { Text } from '@/core/style/Text'

/** Stands in for a page that is not there yet. */
function PlaceholderPage() {
  return (
    <View style={styles.page}>
      <NavBar title="Panquo" left={{ type: 'back' }} />
      <View style={styles.middle}>
        <Text style={styles.text}>页面正在烘焙中</Text>
      </View>
    </View>
  )
}

export const placeholder = eager(PlaceholderPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F7F9' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, color: '#8d8d8d' },
})
