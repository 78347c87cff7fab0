import { TextInputPopup, type TextInputPopupProps } from '@/components/ui/TextInputPopup'
import { message } from '@/core/util/message'

export const PASSWORD_HINT = '支持英文和数字，不区分大小写，不支持特殊符号'

/** Leaves out what no password of a lesson has. */
export const toPassword = (text: string) => text.replace(/[^a-z\d]/gi, '')

type PasswordPopupProps = Omit<TextInputPopupProps, 'title' | 'unsent' | 'valueFilter'> & { title?: string }

/** Asks for the password of a lesson, or for a new one. */
export const PasswordPopup = ({ save, ...popup }: PasswordPopupProps) => (
  <TextInputPopup
    title="输入密码"
    unsent="forget"
    placeholder={PASSWORD_HINT}
    valueFilter={toPassword}
    save={(code) => {
      if (code) return save(code)
      message('请输入密码')
      return false
    }}
    {...popup}
  />
)
