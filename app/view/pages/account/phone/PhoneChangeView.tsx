import { Views } from '@/core/framework/Views'
import { FormButton } from '../form/FormButton'
import { FormPage } from '../form/FormPage'
import { PhoneRow } from '../form/PhoneRow'
import type { PhoneChangeController } from './PhoneChangeController'

export const PhoneChangeView = Views.createClass<PhoneChangeController>()({
  render() {
    const { phoneNum, areaNum } = this.props
    return (
      <FormPage title="输入新手机号码">
        <PhoneRow
          autoFocus
          areaNum={areaNum}
          onChangeText={(text) => this.action('fetchPhoneNum', text)}
          onChangeArea={(code) => this.action('fetchAreaCode', code)}
        />
        <FormButton title="下一步" isActive={phoneNum !== ''} onPress={() => this.action('fetchAuth')} />
      </FormPage>
    )
  },
})
