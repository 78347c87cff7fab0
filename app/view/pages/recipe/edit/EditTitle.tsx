import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** The title of the page; below it, what the service doesn't have yet. */
export const EditTitle = ({ unsaved }: { unsaved: string }) => (
  <View style={styles.box}>
    <Text style={styles.title}>创建食谱</Text>
    {unsaved ? <Text style={styles.unsaved}>{unsaved}还未保存</Text> : null}
  </View>
)

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center' },
  title: { fontSize: 18, fontWeight: 'bold', color: colors.black31 },
  unsaved: { position: 'absolute', top: 24, fontSize: 10, lineHeight: 11, color: '#999' },
})
