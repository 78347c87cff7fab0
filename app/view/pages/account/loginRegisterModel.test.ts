import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { loginRegisterModel } from './loginRegisterModel'

jest.mock('@/core/util/message')
const go = jest.spyOn(page, 'go').mockResolvedValue(true)

let isOnTop = true

const PROOF = 'a+/='

/** The phone step of a flow, for a phone that has an account or none. */
function open(type: string, isRegistered: boolean) {
  jest.spyOn(http, 'post').mockImplementation(async (path) => {
    const answers: Record<string, unknown> = { '/login/isRegister': isRegistered, '/login/checkPictureCode': PROOF }
    return { code: 0, msg: '', data: answers[path] as never }
  })
  const model = startModel(loginRegisterModel, { __url: `/register?type=${type}`, __update: () => {} })
  model.isOnTop = () => isOnTop
  model.fetchPhoneNum('139&1')
  return model
}

beforeEach(() => {
  jest.clearAllMocks()
  isOnTop = true
})

const codeStep = (type: string) => `/auth/?type=${type}&phone=139%261&areaCode=%2B86`
const proven = (type: string) => `${codeStep(type)}&securityCode=a%2B%2F%3D`

test.each([
  ['register', true, '该手机号已注册'],
  ['register', false, proven('register')],
  ['reset', true, proven('reset')],
  ['reset', false, '手机号未注册'],
  ['binding', true, proven('binding')],
  ['newAccount', false, proven('binding')],
  ['changeBind', true, '该手机号已注册'],
  ['changeBind', false, codeStep('changeBind')],
])('to %s with a phone that has an account (%s) leads to %s', async (type, isRegistered, outcome) => {
  await open(type, isRegistered).fetchAuth()
  expect([...go.mock.calls, ...jest.mocked(message).mock.calls]).toEqual([[outcome]])
})

test('a user who has left the page meanwhile is not taken to the code step', async () => {
  const answer = open('register', false).fetchAuth()
  isOnTop = false
  await answer
  expect(go).not.toHaveBeenCalled()
})
