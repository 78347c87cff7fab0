import type { PageProps } from '@/core/framework/Views'
import { FormButton } from '../form/FormButton'
import { FormPage } from '../form/FormPage'
import { PhoneNumberInput } from '../form/PhoneNumberInput'
import type { PhoneChangeController } from './PhoneChangeController'

export function PhoneChangeView({ phoneNum, areaNum, action }: PageProps<PhoneChangeController>) {
  return (
    <FormPage title="输入新手机号码">
      <PhoneNumberInput
        autoFocus
        areaNum={areaNum}
        onChangeText={(text) => action('fetchPhoneNum', text)}
        onChangeArea={(code) => action('fetchAreaCode', code)}
      />
      <FormButton title="下一步" isActive={phoneNum !== ''} onPress={() => action('fetchAuth')} />
    </FormPage>
  )
}
