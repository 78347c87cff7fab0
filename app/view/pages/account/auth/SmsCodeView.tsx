import { StyleSheet, TouchableOpacity } from 'react-native'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { FormButton } from '../form/FormButton'
import { FormPage } from '../form/FormPage'
import { InputRow } from '../form/InputRow'
import type { AuthController } from './AuthController'

export function SmsCodeView({
  codeCount,
  timer,
  isSendingCode,
  needsPassword,
  canFinish,
  action,
}: PageProps<AuthController>) {
  const isResendDisabled = timer > 0 || isSendingCode
  return (
    <FormPage title="验证码已发送">
      <InputRow
        key={codeCount}
        autoFocus
        keyboardType="numeric"
        placeholder="请输入短信验证码"
        onChangeText={(text) => action('fetchAuthCode', text)}
        after={
          <TouchableOpacity
            style={[styles.pill, isResendDisabled && styles.counting]}
            disabled={isResendDisabled}
            onPress={() => action('getCodeAgain')}
          >
            <Text style={styles.time}>{timer > 0 ? timer : '重新获取'}</Text>
          </TouchableOpacity>
        }
      />
      {needsPassword && (
        <InputRow
          secureTextEntry
          autoCapitalize="none"
          placeholder="请输入6位以上密码"
          onChangeText={(text) => action('fetchPassword', text)}
        />
      )}
      <FormButton title="完成" isActive={canFinish} onPress={() => action('finish')} />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  pill: {
    width: rpx(130),
    height: rpx(48),
    borderRadius: rpx(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeB,
  },
  counting: { opacity: 0.5 },
  time: { fontSize: rpx(24), color: '#fff' },
})
