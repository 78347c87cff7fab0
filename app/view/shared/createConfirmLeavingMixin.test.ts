import { Controllers } from '@/core/framework/createClass'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { createConfirmLeavingMixin } from './createConfirmLeavingMixin'

test('closes a posted form as soon as the user returns to it, if another screen was on top', async () => {
  const getFrontKey = jest.spyOn(rootNavigator, 'getCurrentKey').mockReturnValue('notification')
  const Form = Controllers.createClass({ uses: [createConfirmLeavingMixin('作品')], render: () => ({}) })
  const form: InstanceType<typeof Form> & { onResume?(): void } = Object.assign(new Form(), { __key: 'form' })
  const close = jest.fn()
  await form.leaveAfterPost(close)
  expect(close).not.toHaveBeenCalled()
  getFrontKey.mockReturnValue('form')
  form.onResume?.()
  expect(close).toHaveBeenCalledTimes(1)
})
