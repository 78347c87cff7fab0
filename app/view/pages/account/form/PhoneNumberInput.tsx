import { StyleSheet, type TextInputProps, TouchableOpacity } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { AreaCodePicker } from './AreaCodePicker'
import { InputRow } from './InputRow'

interface PhoneNumberInputProps extends TextInputProps {
  areaNum: string
  onChangeArea(areaCode: string): void
}

/** An input for a phone number, with a button before it that opens the picker for the country calling code. */
export const PhoneNumberInput = ({ areaNum, onChangeArea, ...input }: PhoneNumberInputProps) => (
  <InputRow
    keyboardType="numeric"
    placeholder="请输入手机号"
    {...input}
    before={
      <TouchableOpacity style={styles.area} onPress={() => page.showView(<AreaCodePicker onChange={onChangeArea} />)}>
        <Text style={styles.code}>{areaNum}</Text>
        <SignedImage source={pictures.triangleDown} style={styles.arrow} />
      </TouchableOpacity>
    }
  />
)

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', width: rpx(140), height: '100%' },
  code: { fontSize: rpx(32), color: colors.black31 },
  arrow: { width: rpx(20), height: rpx(20), marginLeft: rpx(10) },
})
