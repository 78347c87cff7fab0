import { useState } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { BriefBindState } from '../accountTypes'
import { BindSuccessDialog } from './BindSuccessDialog'
import { socialLoginBinding } from './socialLoginBinding'

const bindingSuggestions = {
  wechat: { picture: pictures.bindWechat, text: '绑定微信效率更高哦', button: '绑定微信' },
  phone: { picture: pictures.bindPhone, text: '按国家规定只有绑定手机号才能发评论噢', button: '绑定手机' },
}

const MERGE_TEXT = '该帐号已注册，手机帐号将绑定该帐号，\n第三方帐号将与手机帐号进行合并，\nMulbo，食谱将合并在一起。'

interface BindAccountPopupProps extends OverlayProps {
  bindMessage: BriefBindState
}

/**
 * Shown after a login with a password if neither WeChat nor QQ is bound to the account. Suggests binding WeChat, or a
 * phone number if the account has none.
 */
export function BindAccountPopup({ bindMessage, _viewNode }: BindAccountPopupProps) {
  /**
   * Token for binding the user's WeChat login. Only set if another account already uses this login: the user then has
   * to confirm that the two accounts are merged.
   */
  const [mergeToken, setMergeToken] = useState('')
  const suggestion = bindMessage.isBindPhone ? bindingSuggestions.wechat : bindingSuggestions.phone
  const close = () => page.hideView(_viewNode)

  const bind = (token: string) => {
    close()
    return socialLoginBinding.bind(token, () => page.showView(<BindSuccessDialog />))
  }
  const accept = () => {
    if (mergeToken) return bind(mergeToken)
    if (bindMessage.isBindPhone) {
      return socialLoginBinding.authorize('wx', (token, owner) => (owner?.name ? setMergeToken(token) : bind(token)))
    }
    close()
    page.markCurrentRoute()
    page.go('/register?type=newAccount')
  }

  return (
    <CenterOverlay _viewNode={_viewNode} style={styles.box}>
      <TouchableOpacity accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <SignedImage source={images.new.x} style={styles.closeIcon} />
      </TouchableOpacity>
      {mergeToken ? (
        <Text style={styles.title}>绑定微信账号</Text>
      ) : (
        <SignedImage source={suggestion.picture} style={styles.picture} />
      )}
      <Text style={styles.text}>{mergeToken ? MERGE_TEXT : suggestion.text}</Text>
      <TouchableOpacity style={styles.button} onPress={accept}>
        <Text style={styles.label}>{mergeToken ? '确定' : suggestion.button}</Text>
        {!mergeToken && <SignedImage source={images.common.arrow} style={styles.arrow} />}
      </TouchableOpacity>
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({
  box: { width: common.size.width - rpx(220), borderRadius: rpx(8), alignItems: 'center' },
  close: { alignSelf: 'flex-end', padding: rpx(20) },
  closeIcon: { width: rpx(44), height: rpx(44), tintColor: common.color.grayTabbarColor },
  picture: { width: rpx(240), height: rpx(240) },
  title: { fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
  text: {
    marginVertical: rpx(40),
    fontSize: rpx(26),
    lineHeight: rpx(40),
    textAlign: 'center',
    color: colors.blackA,
  },
  button: {
    flexDirection: 'row',
    width: rpx(490),
    height: rpx(88),
    marginBottom: rpx(20),
    borderRadius: rpx(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeB,
  },
  label: { fontSize: rpx(32), color: '#fff' },
  arrow: { width: rpx(32), height: rpx(32), marginLeft: rpx(6), tintColor: '#fff' },
})
