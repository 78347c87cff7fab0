import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { countSeconds } from '../form/countSeconds'
import { FormTextInput } from '../form/FormTextInput'
import type { AppealForm } from './appealModel'

interface AppealFieldsProps {
  /** Resolves to whether a captcha is on its way to the phone. */
  fetchCode(phone: string): Promise<boolean>
  onAppeal(form: AppealForm): Promise<void>
  onCheckStatus(form: AppealForm): Promise<void>
}

const BLANK: AppealForm = { nickname: '', phone: '', captcha: '' }

/** The service knows phones without the zeros in front. */
const toPhone = (typed: string) => String(Number.parseInt(typed, 10) || '')

/** Proves by phone who the user is, to file an appeal or to see what has become of it. */
export function AppealFields({ fetchCode, onAppeal, onCheckStatus }: AppealFieldsProps) {
  const [form, setForm] = useDraft('appeal', BLANK, false)
  const [codesSent, setCodesSent] = useState(0)
  const [timeCount, setTimeCount] = useState(0)
  useEffect(() => (codesSent ? countSeconds(setTimeCount) : undefined), [codesSent])

  const field = (name: keyof AppealForm, placeholder: string) => ({
    placeholder,
    value: form[name],
    onChangeText: (text: string) => setForm({ ...form, [name]: text }),
  })

  const [getCode, isSending] = useOneAtATime(async () => {
    const phone = toPhone(form.phone)
    if (!phone) return message('请输入手机号')
    if (await fetchCode(phone)) setCodesSent(codesSent + 1)
  })

  const send = (task: (form: AppealForm) => Promise<void>) => () => {
    const phone = toPhone(form.phone)
    if (!phone) return message('请输入手机号')
    if (!form.captcha) return message('请输入验证码')
    return task({ ...form, phone })
  }

  return (
    <View style={styles.form}>
      <FormTextInput {...field('nickname', '用户名')} />
      <FormTextInput {...field('phone', '手机号')} keyboardType="numeric" />
      <View style={styles.row}>
        <FormTextInput
          {...field('captcha', '验证码')}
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
        <FilledButton title="我要申诉" style={[styles.button, styles.theme]} onPress={send(onAppeal)} />
        <FilledButton title="查看申诉状态" style={[styles.button, styles.green]} onPress={send(onCheckStatus)} />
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
