import { createSampleToken } from '@/platform/sampleToken'
// biome-ignore lint/plugin: the encoding must match what the sample service reads
import { parseFields } from '../../../service/fields'
import { buildParam } from './buildParam'
import { paramsToEncryptData } from './encryptToken'

test('encodes arrays and objects as several fields, and omits undefined values', () => {
  const params = { ids: [2, 10], step: [{ text: 'a&b' }], none: [], empty: null, missing: undefined, zero: 0 }
  expect(buildParam(params)).toBe('ids[0]=2&ids[1]=10&step[0][text]=a%26b&empty=null&zero=0&')
  expect(buildParam({})).toBe('')
})

test.each([
  [
    { b: [3, 1], a: { y: 0, x: 't' }, c: '' },
    { b: '[1 3]', a: 'map[x:t]' },
  ],
  [
    { ids: [9, 10, 0, null], no: 0, none: [], nothing: { a: false } },
    { ids: '[0 10 9 null]', nothing: 'map[]' },
  ],
  [
    { rows: [{ b: 2, a: 1 }, { a: [2, 1] }], yes: true },
    { rows: '[map[a:1 b:2] map[a:[1 2]]]', yes: 'true' },
  ],
])('converts %j to the strings that the token is computed from', (params, data) => {
  expect(paramsToEncryptData(params)).toEqual(data)
})

test('the sample service computes the same token from the fields that it receives', () => {
  const params = { title: '[笑] 糖=1', count: 0, text: '0', ids: [1, 2], empty: {}, draft: false, none: null }
  const token = createSampleToken(paramsToEncryptData(params))
  expect(createSampleToken(parseFields(buildParam(params)))).toBe(token)
  expect(createSampleToken(parseFields(buildParam({ ...params, more: 1 })))).not.toBe(token)
})
