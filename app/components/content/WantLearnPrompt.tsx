import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TextButton } from '@/components/ui/TextButton'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { storageKeys } from '@/core/device/storageKeys'
import { useFadeOut } from '@/core/dialog/useFadeOut'
import { sendToServer } from '@/core/http/requests'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { storage } from '@/platform/storage'

const LAST_SUGGESTION_TIME_KEY = storageKeys.POST_WANT_LEARN_LASTTIME

const formatDay = (time: number) => format(new Date(time), 'yyyy-MM-dd')

/** Resolves to true if the user can suggest a course now: only one suggestion per day is allowed. */
export async function checkCanAdd() {
  const last = await storage.getItem(LAST_SUGGESTION_TIME_KEY).catch(() => null)
  return !last || formatDay(Number(last)) !== formatDay(Date.now())
}

/** Stores that the user has just sent a suggestion, so that `checkCanAdd` resolves to false for the rest of the day. */
export const saveLastTime = () => storage.setItem(LAST_SUGGESTION_TIME_KEY, String(Date.now())).catch(console.warn)

interface WantLearnPromptProps {
  onSuccess?(): void
  style?: StyleProp<ViewStyle>
}

/** Asks users which course they would like to have, and sends their suggestion. */
export function WantLearnPrompt({ onSuccess, style }: WantLearnPromptProps) {
  const [isSent, setSent] = useState(false)

  useEffect(() => {
    checkCanAdd().then((canAdd) => setSent(!canAdd))
  }, [])

  /** Sends the suggestion that the user has typed into the popup. The popup closes if this resolves to true. */
  const send = async (courseName: string) => {
    if (!courseName.trim()) {
      message('请输入你想学的课程')
      return false
    }
    if (!(await sendToServer('/course/addWantLearn', { courseName }))) return false
    setSent(true)
    saveLastTime()
    page.showView(<SuggestionSentToast />, true, 1)
    onSuccess?.()
    return true
  }
  const openSuggestionPopup = () =>
    page.checkLogin(() =>
      page.showView(
        <TextInputPopup
          title="请输入你想学的课程"
          draftName="wish"
          placeholder="如：中空酸奶戚风"
          maxLength={20}
          confirmTitle="提交"
          save={send}
        />,
      ),
    )

  if (isSent) return <Text style={[styles.sent, style]}>你已提交想要学习的课程</Text>
  return (
    <View style={[styles.row, style]}>
      <Image source={pictures.questionIcon} style={styles.icon} />
      <Text style={styles.text}>没有你想学的课程？</Text>
      <TextButton title="点此告诉我们" onPress={openSuggestionPopup} style={styles.button} />
    </View>
  )
}

function SuggestionSentToast({ _viewNode }: OverlayProps) {
  const opacity = useFadeOut(() => page.hideView(_viewNode))
  return (
    <View style={styles.middle} pointerEvents="none">
      <Animated.View style={[styles.tip, { opacity }]}>
        <Image source={pictures.selectIcon} style={styles.icon} tintColor="#fff" />
        <Text style={styles.tipText}>提交成功</Text>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: rpx(12), padding: rpx(30) },
  icon: { width: rpx(44), height: rpx(44) },
  text: { fontSize: rpx(28), color: colors.black31 },
  button: { width: rpx(220) },
  sent: { padding: rpx(30), fontSize: rpx(28), lineHeight: rpx(60), textAlign: 'center', color: '#999' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  tip: { alignItems: 'center', gap: 8, padding: 20, borderRadius: 8, backgroundColor: 'rgba(42,45,47,0.9)' },
  tipText: { fontSize: 14, color: '#fff' },
})
