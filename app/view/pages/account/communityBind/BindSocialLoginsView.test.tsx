import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { wechat } from '@/platform/wechat'
import { BindSocialLoginsView } from './BindSocialLoginsView'
import { CommunityBindController } from './CommunityBindController'

jest.mock('@/core/page/loading')

test('the user can try again if WeChat never responds', async () => {
  const auth = jest.spyOn(wechat, 'auth').mockReturnValue(new Promise(() => {}))
  const controller = Object.assign(new CommunityBindController(), {
    bindAccountModel: { getBindMessage: () => undefined },
  })
  render(<BindSocialLoginsView action={((_name: 'bind', app: 'wx') => controller.bind(app)) as never} />)
  for (const count of [1, 2]) {
    await act(async () => {
      fireEvent.press(screen.getByRole('button', { name: '绑定微信' }))
    })
    expect(auth).toHaveBeenCalledTimes(count)
  }
})
