import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { cleanPhoneNumber } from '@/core/util/cleanPhoneNumber'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { FormTextInput } from '../form/FormTextInput'
import { startResendCountdown } from '../form/startResendCountdown'
import type { AppealForm } from './appealModel'

interface AppealFieldsProps {
  /** Resolves to true if an SMS code was sent to the phone number. */
  fetchCode(phone: string): Promise<boolean>
  onAppeal(form: AppealForm): Promise<void>
  onCheckStatus(form: AppealForm): Promise<void>
}

const EMPTY_FORM: AppealForm = { nickname: '', phone: '', captcha: '' }

/** Also removes leading zeros: the server stores phone numbers without them. Returns '' if the text isn't a number. */
const normalizePhoneNumber = (typed: string) => String(Number.parseInt(cleanPhoneNumber(typed), 10) || '')

/** The form in which blocked users submit an appeal, or check its status. An SMS code verifies who they are. */
export function AppealFields({ fetchCode, onAppeal, onCheckStatus }: AppealFieldsProps) {
  const [form, setForm] = useDraft('appeal', EMPTY_FORM, false)
  const [sentCodeCount, setSentCodeCount] = useState(0)
  const [timeCount, setTimeCount] = useState(0)
  useEffect(() => (sentCodeCount ? startResendCountdown(setTimeCount) : undefined), [sentCodeCount])

  const getInputProps = (name: keyof AppealForm, placeholder: string) => ({
    placeholder,
    value: form[name],
    onChangeText: (text: string) => setForm({ ...form, [name]: text }),
  })

  const [getCode, isSending] = useOneAtATime(async () => {
    const phone = normalizePhoneNumber(form.phone)
    if (!phone) return message('请输入手机号')
    if (await fetchCode(phone)) setSentCodeCount(sentCodeCount + 1)
  })

  const createSubmitHandler = (task: (form: AppealForm) => Promise<void>) => () => {
    const phone = normalizePhoneNumber(form.phone)
    if (!phone) return message('请输入手机号')
    if (!form.captcha) return message('请输入验证码')
    return task({ ...form, phone })
  }

  return (
    <View style={styles.form}>
      <FormTextInput {...getInputProps('nickname', '用户名')} />
      <FormTextInput {...getInputProps('phone', '手机号')} keyboardType="numeric" />
      <View style={styles.row}>
        <FormTextInput
          {...getInputProps('captcha', '验证码')}
          keyboardType="numeric"
          returnKeyType="next"
          style={styles.captcha}
        />
        <TouchableOpacity
          accessibilityRole="button"
          style={[styles.code, isSending && styles.waiting]}
          disabled={timeCount > 0}
          onPress={getCode}
        >
          <Text style={styles.codeTitle}>{timeCount > 0 ? `${timeCount}秒以后\n重新获取` : '获取手机\n验 证 码'}</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.row}>
        <FilledButton title="我要申诉" style={[styles.button, styles.theme]} onPress={createSubmitHandler(onAppeal)} />
        <FilledButton
          title="查看申诉状态"
          style={[styles.button, styles.green]}
          onPress={createSubmitHandler(onCheckStatus)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { marginTop: 15, marginHorizontal: 10 },
  row: { flexDirection: 'row', gap: 10 },
  captcha: { flex: 1 },
  code: { width: 100, height: 46, marginTop: 1, alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.4 },
  codeTitle: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: common.color.lightgrayFontColor },
  button: { flex: 1, marginTop: 20, marginHorizontal: 0 },
  theme: { backgroundColor: common.color.themeColor },
  green: { backgroundColor: common.color.greenColor },
})
