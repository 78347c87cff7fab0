import { StyleSheet, TouchableOpacity } from 'react-native'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { FormButton } from '../form/FormButton'
import { FormPage } from '../form/FormPage'
import { InputRow } from '../form/InputRow'
import { PhoneNumberInput } from '../form/PhoneNumberInput'
import { closeLoginFlow } from '../loginFlow'
import type { RegisterController } from './RegisterController'

export function PhoneVerificationView({ picture, areaNum, isOffer, canGoOn, action }: PageProps<RegisterController>) {
  return (
    <FormPage
      title={isOffer ? '手机绑定' : '手机验证'}
      right={isOffer ? { title: '跳过', onPress: () => closeLoginFlow() } : undefined}
    >
      <PhoneNumberInput
        autoFocus
        areaNum={areaNum}
        onChangeText={(text) => action('fetchPhoneNum', text)}
        onChangeArea={(code) => action('fetchAreaCode', code)}
      />
      <InputRow
        keyboardType="numeric"
        placeholder="请输入验证码"
        onChangeText={(text) => action('fetchPictureAuthCode', text)}
        after={
          <TouchableOpacity
            accessibilityLabel="刷新"
            style={styles.refresh}
            onPress={() => action('onChangePictureCode')}
          >
            {picture ? (
              <SignedImage source={{ uri: picture }} style={styles.picture} contentFit="contain" />
            ) : (
              <Text style={styles.link}>刷新</Text>
            )}
          </TouchableOpacity>
        }
      />
      <FormButton title="下一步" isActive={canGoOn} onPress={() => action('fetchAuth')} />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  refresh: { height: '100%', justifyContent: 'center' },
  picture: { width: rpx(180), height: rpx(80) },
  link: { fontSize: rpx(28), color: colors.orangeB },
})
