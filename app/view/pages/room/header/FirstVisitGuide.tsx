import { StyleSheet, View } from 'react-native'
import { DimOverlay, type DimOverlayProps } from '@/components/ui/DimOverlay'
import { Text } from '@/core/style/Text'

const hintTexts = [
  '这里是老师讲课的内容，从上往下听',
  '点击语音条即可播放，红点表示还没有听过',
  '右侧的按钮带你回到开头，或去看最新的内容',
]

export const FirstVisitGuide = (props: DimOverlayProps) => (
  <DimOverlay {...props} style={styles.layer}>
    <View style={styles.box}>
      <Text style={styles.title}>第一次来听课？</Text>
      {hintTexts.map((hint, index) => (
        <Text key={hint} style={styles.hint}>
          {index + 1}. {hint}
        </Text>
      ))}
      <Text style={styles.button}>我知道了</Text>
    </View>
  </DimOverlay>
)

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.8)' },
  box: {
    gap: 14,
    margin: 30,
    padding: 24,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#fff',
    borderRadius: 10,
    backgroundColor: '#333',
  },
  title: { fontSize: 20, fontWeight: 'bold', color: '#fff', textAlign: 'center' },
  hint: { fontSize: 15, lineHeight: 22, color: '#fff' },
  button: { marginTop: 10, fontSize: 16, color: '#FFE08A', textAlign: 'center' },
})
