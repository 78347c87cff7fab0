import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Sent } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { message } from '@/core/util/message'
import { FilledButton } from './FilledButton'
import { FormPanel } from './FormPanel'
import { useSaving } from './useSaving'

/** Where a parcel goes. */
export interface DeliveryAddress {
  receiver: string
  phone: string
  address: string
}

interface AddressFormProps extends Partial<DeliveryAddress> {
  /**
   * Saves the address. The form stays open when it gives false, of which the user has read why, or when it fails with
   * a reason for the user.
   */
  confirm(address: DeliveryAddress): Sent
  /** Closes the form. */
  back(): void
}

/** Edits a delivery address over the whole screen of its owner. It takes the phone's back button. */
export function AddressForm({ receiver = '', phone = '', address = '', confirm, back }: AddressFormProps) {
  // The address may come when the form is open already.
  const [changes, setChanges] = useState<Partial<DeliveryAddress>>({})
  const typed = { receiver, phone, address, ...changes }

  const input = (field: keyof DeliveryAddress, placeholder: string) => ({
    value: typed[field],
    onChangeText: (text: string) => setChanges((latest) => ({ ...latest, [field]: text })),
    placeholder,
    placeholderTextColor: common.color.placeholderTextColor,
  })

  const isChanged = typed.receiver !== receiver || typed.phone !== phone || typed.address !== address

  const save = useSaving(changes, () => confirm(typed), back)
  const submit = async () => {
    if (!typed.receiver.trim()) return message('请填写你的姓名')
    if (!typed.phone.trim()) return message('请填写你的手机号')
    if (!typed.address.trim()) return message('请填写你的详细地址')
    try {
      await save()
    } catch (error) {
      message((error as Error).message)
    }
  }

  return (
    <FormPanel title="地址设置" isChanged={isChanged} close={back}>
      <View style={styles.row}>
        {/* Wide blanks make it as long as the label below, in every font. */}
        <Text style={styles.label}>姓　　名：</Text>
        <TextInput {...input('receiver', '填写你的名字')} style={[styles.input, styles.wide]} />
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>联系电话：</Text>
        <TextInput
          {...input('phone', '填写你的11位手机号')}
          style={[styles.input, styles.wide]}
          keyboardType="phone-pad"
        />
      </View>
      <Text style={[styles.label, styles.above]}>详细地址：</Text>
      <TextInput {...input('address', '填写你的详细地址')} style={[styles.input, styles.box]} multiline />
      <FilledButton title="保存" onPress={submit} />
    </FormPanel>
  )
}

const line = { borderColor: common.color.lightgrayBorderColor, borderWidth: StyleSheet.hairlineWidth }

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    marginHorizontal: 15,
    borderBottomWidth: line.borderWidth,
    borderColor: line.borderColor,
  },
  label: { fontSize: 16, color: common.color.defaultFontColor },
  above: { margin: 15 },
  input: { fontSize: 16, color: common.color.defaultFontColor },
  wide: { flex: 1 },
  box: { ...line, height: 100, marginHorizontal: 15, padding: 10, borderRadius: 4 },
})
