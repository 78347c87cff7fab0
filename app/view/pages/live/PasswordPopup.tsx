import { TextInputPopup, type TextInputPopupProps } from '@/components/ui/TextInputPopup'
import { message } from '@/core/util/message'

export const PASSWORD_HINT = '支持英文和数字，不区分大小写，不支持特殊符号'

/** Passwords of lessons contain only letters and digits. */
export const removeInvalidCharacters = (text: string) => text.replace(/[^a-z\d]/gi, '')

type PasswordPopupProps = Omit<TextInputPopupProps, 'title' | 'draftName' | 'valueFilter'> & { title?: string }

/** A popup for entering the password of a lesson, or for setting a new one. */
export const PasswordPopup = ({ save, ...popup }: PasswordPopupProps) => (
  <TextInputPopup
    title="输入密码"
    placeholder={PASSWORD_HINT}
    valueFilter={removeInvalidCharacters}
    save={(code) => {
      if (code) return save(code)
      message('请输入密码')
      return false
    }}
    {...popup}
  />
)
