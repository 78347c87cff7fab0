import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { Container } from '@/core/style/Container'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export const AdExplanationPage = () => (
  <Container style={styles.page}>
    <NavBar title="广告说明" left={{ type: 'back' }} />
    <View style={styles.content}>
      <Text style={styles.text}>我们使用第三方广告（《腾讯广告》即《广点通》）作为广告展示功能。</Text>
      <View style={styles.sample}>
        <Text style={styles.label}>广告</Text>
      </View>
      <Text style={styles.close}>x</Text>
      <Text style={styles.text}>我们不会根据个人偏好展示此广告。</Text>
      <Text style={styles.text}>你可以通过点击广告右下方的“X”，选择关闭广告内容</Text>
    </View>
  </Container>
)

const lightGray = common.color.lightgrayFontColor

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
  content: { padding: rpx(30) },
  text: { marginBottom: rpx(20), fontSize: rpx(30), lineHeight: rpx(48), color: colors.black31 },
  sample: {
    height: rpx(340),
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    padding: rpx(12),
    backgroundColor: colors.grayA,
  },
  label: { fontSize: rpx(20), color: lightGray },
  close: { marginBottom: rpx(20), fontSize: rpx(30), textAlign: 'right', color: lightGray },
})
