import { StyleSheet } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export const NoAnswerYet = () => <Text style={styles.text}>导师会尽快解答，请耐心等候</Text>

const styles = StyleSheet.create({ text: { fontSize: rpx(32), lineHeight: rpx(45), color: '#686868' } })
