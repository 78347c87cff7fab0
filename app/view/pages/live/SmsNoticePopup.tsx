import { Pressable, StyleSheet, View } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { FilledButton } from '@/components/ui/FilledButton'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { cleanPhoneNumber } from '@/core/util/cleanPhoneNumber'
import { message } from '@/core/util/message'

interface SmsNoticePopupProps extends OverlayProps {
  /**
   * Saves the phone number. Resolves to false if that failed: the popup stays open, so that the user can correct the
   * number.
   */
  finish(phone: string): Promise<boolean>
}

/** Asks for a phone number, to send the user a text message when the lesson starts. */
export function SmsNoticePopup({ finish, _viewNode }: SmsNoticePopupProps) {
  const [phone, setPhone, draft] = useDraft('live notice phone', '')
  const close = () => page.hideView(_viewNode)
  const save = async () => {
    if (!phone || !(await draft.send(finish))) return
    close()
    message('已开启短信推送')
  }
  return (
    <CenterOverlay style={styles.card} _viewNode={_viewNode}>
      <View style={styles.picture}>
        <SignedImage source={pictures.letterPushIcon} style={styles.bell} tintColor="#fff" />
      </View>
      <Text style={styles.text}>填写手机号码，课程开始时以短信通知您</Text>
      <TextInput
        style={styles.input}
        keyboardType="phone-pad"
        placeholder="输入手机号"
        placeholderTextColor={common.color.placeholderTextColor}
        value={phone}
        onChangeText={(text) => setPhone(cleanPhoneNumber(text))}
      />
      <FilledButton title="现在开启" style={styles.button} onPress={save} />
      <Pressable accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <SignedImage source={pictures.closeIcon} style={styles.cross} tintColor="#999" />
      </Pressable>
    </CenterOverlay>
  )
}

const PICTURE_SIZE = 88
const CLOSE_BUTTON_SIZE = 30

const styles = StyleSheet.create({
  card: { width: common.size.width * 0.7, paddingHorizontal: 20, paddingBottom: 20, borderRadius: 8 },
  picture: {
    alignSelf: 'center',
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    marginTop: -PICTURE_SIZE / 2,
    borderRadius: PICTURE_SIZE / 2,
    borderWidth: 5,
    borderColor: '#fff',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: common.color.blueColor,
  },
  bell: { width: 44, height: 44 },
  text: { marginTop: 12, fontSize: 14, lineHeight: 21, textAlign: 'center', color: common.color.grayFontColor },
  input: {
    height: 40,
    marginTop: 15,
    paddingHorizontal: 10,
    borderRadius: 4,
    fontSize: 15,
    backgroundColor: common.color.backgroundColor,
  },
  button: { marginTop: 15, marginHorizontal: 0, backgroundColor: common.color.blueColor },
  close: {
    position: 'absolute',
    top: -CLOSE_BUTTON_SIZE / 2,
    right: -CLOSE_BUTTON_SIZE / 2,
    width: CLOSE_BUTTON_SIZE,
    height: CLOSE_BUTTON_SIZE,
    borderRadius: CLOSE_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  cross: { width: 18, height: 18 },
})
