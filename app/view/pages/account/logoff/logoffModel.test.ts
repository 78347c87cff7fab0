import { sendToServer } from '@/core/http/requests'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'
import { logoffModel } from './logoffModel'

test('discards the drafts of a user who deletes their account, but keeps them if the server refuses', async () => {
  const deleteAccount = async (isDeleted: boolean) => {
    jest.spyOn(sendToServer, 'get').mockResolvedValueOnce(isDeleted)
    await new logoffModel().logoff()
    userState.applyEvent('login', { clientId: 7 })
    return drafts.get('question', '')
  }
  userState.applyEvent('login', { clientId: 7 })
  drafts.set('question', '会裂吗')
  expect(await deleteAccount(false)).toBe('会裂吗')
  expect(await deleteAccount(true)).toBe('')
})
