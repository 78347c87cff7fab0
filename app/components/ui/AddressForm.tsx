import { is } from 'immutable'
import { StyleSheet, View } from 'react-native'
import type { SendResult } from '@/core/sending/useDraft'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { createRecord } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { FilledButton } from './FilledButton'
import { FullScreenForm } from './FullScreenForm'

export interface DeliveryAddress {
  receiver: string
  phone: string
  address: string
}

interface AddressFormProps extends Partial<DeliveryAddress> {
  /**
   * Saves the address, after which the form closes. If saving fails, this should throw an error: the form stays open
   * and shows the error's message. To keep the form open without a message, return or resolve to false.
   */
  confirm(address: DeliveryAddress): SendResult
  /** Called to close the form, after saving or when the user goes back. */
  back(): void
}

const NO_CHANGES: Partial<DeliveryAddress> = {}

/** Covers the whole screen. The phone's back button closes the form, not the page below. */
export function AddressForm({ receiver = '', phone = '', address = '', confirm, back }: AddressFormProps) {
  const saved = { receiver, phone, address }
  // Keep only what the user has changed: the saved address may arrive in the props after the form has opened.
  const [changes, setChanges, draft] = useSheetDraft(undefined, NO_CHANGES, {
    close: back,
    isChanged: (latest) => !is(createRecord({ ...saved, ...latest }), createRecord(saved)),
  })
  const currentAddress = { ...saved, ...changes }

  const getInputProps = (field: keyof DeliveryAddress, placeholder: string) => ({
    value: currentAddress[field],
    onChangeText: (text: string) => setChanges((latest) => ({ ...latest, [field]: text })),
    placeholder,
    placeholderTextColor: common.color.placeholderTextColor,
  })

  const submit = async () => {
    if (!currentAddress.receiver.trim()) return message('请填写你的姓名')
    if (!currentAddress.phone.trim()) return message('请填写你的手机号')
    if (!currentAddress.address.trim()) return message('请填写你的详细地址')
    try {
      if (await draft.send(() => confirm(currentAddress))) back()
    } catch (error) {
      message((error as Error).message)
    }
  }

  return (
    <FullScreenForm title="地址设置" leave={draft.leave}>
      <View style={styles.row}>
        {/* The full-width spaces make this label as wide as the next one in every font. */}
        <Text style={styles.label}>姓　　名：</Text>
        <TextInput {...getInputProps('receiver', '填写你的名字')} style={[styles.input, styles.wide]} />
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>联系电话：</Text>
        <TextInput
          {...getInputProps('phone', '填写你的11位手机号')}
          style={[styles.input, styles.wide]}
          keyboardType="phone-pad"
        />
      </View>
      <Text style={[styles.label, styles.above]}>详细地址：</Text>
      <TextInput {...getInputProps('address', '填写你的详细地址')} style={[styles.input, styles.box]} multiline />
      <FilledButton title="保存" onPress={submit} />
    </FullScreenForm>
  )
}

const borderStyle = { borderColor: common.color.lightgrayBorderColor, borderWidth: StyleSheet.hairlineWidth }

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    marginHorizontal: 15,
    borderBottomWidth: borderStyle.borderWidth,
    borderColor: borderStyle.borderColor,
  },
  label: { fontSize: 16, color: common.color.defaultFontColor },
  above: { margin: 15 },
  input: { fontSize: 16, color: common.color.defaultFontColor },
  wide: { flex: 1 },
  box: {
    ...borderStyle,
    height: 100,
    // Shrink to two lines if an open keyboard would cover the button below.
    flexShrink: 1,
    minHeight: 64,
    marginHorizontal: 15,
    padding: 10,
    borderRadius: 4,
  },
})
