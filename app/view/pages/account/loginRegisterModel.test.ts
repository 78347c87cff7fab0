import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { mockServer } from '@/testing/mockServer'
import { loginRegisterModel } from './loginRegisterModel'

jest.mock('@/core/util/message')
const go = jest.spyOn(page, 'go').mockResolvedValue(true)

let isOnTop = true

const server = mockServer({ '/login/checkPictureCode': 'a+/=' })

/** Creates the model for a flow, with a phone number that already has an account or not. */
function createTestModel(type: string, isRegistered: boolean) {
  server.responses['/login/isRegister'] = isRegistered
  const model = createModel(loginRegisterModel, { __url: `/register?type=${type}`, __update: () => {} })
  model.isOnTop = () => isOnTop
  model.fetchPhoneNum('139&1')
  return model
}

beforeEach(() => {
  jest.clearAllMocks()
  isOnTop = true
})

const getSmsCodeUrl = (type: string) => `/auth/?type=${type}&phone=139%261&areaCode=%2B86`
const getSmsCodeUrlWithToken = (type: string) => `${getSmsCodeUrl(type)}&securityCode=a%2B%2F%3D`

test.each([
  ['register', true, '该手机号已注册'],
  ['register', false, getSmsCodeUrlWithToken('register')],
  ['reset', true, getSmsCodeUrlWithToken('reset')],
  ['reset', false, '手机号未注册'],
  ['binding', true, getSmsCodeUrlWithToken('binding')],
  ['newAccount', false, getSmsCodeUrlWithToken('binding')],
  ['changeBind', true, '该手机号已注册'],
  ['changeBind', false, getSmsCodeUrl('changeBind')],
])('in the %s flow, a phone number (registered: %s) leads to %s', async (type, isRegistered, outcome) => {
  await createTestModel(type, isRegistered).fetchAuth()
  expect([...go.mock.calls, ...jest.mocked(message).mock.calls]).toEqual([[outcome]])
})

test('does not open the SMS code page if the user has left the form meanwhile', async () => {
  const answer = createTestModel('register', false).fetchAuth()
  isOnTop = false
  await answer
  expect(go).not.toHaveBeenCalled()
})

test.each([
  ['+86', '138 0013-8000 ', '13800138000'],
  ['+86', '\u202D+86 138 0013 8000\u202C', '13800138000'],
  ['+852', '+852 9123 4567', '91234567'],
  ['+1', '+1 (202) 555-0100', '2025550100'],
])('accepts a phone number as copied from the contacts: %s, %s', async (areaCode, copied, phone) => {
  const model = createTestModel('changeBind', false)
  model.fetchPhoneNum(copied)
  // Users may notice only now that the wrong country is selected.
  model.fetchAreaCode(areaCode)
  await model.fetchAuth()
  expect(server.requests.at(-1)).toEqual(['/account/getVerificationCode', { phone, areaCode }])
})
