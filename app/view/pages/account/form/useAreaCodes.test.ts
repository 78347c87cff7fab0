import { renderHook, waitFor } from '@testing-library/react-native'
import { mockServer } from '@/testing/mockServer'
import { useAreaCodes } from './useAreaCodes'

test('loads the area codes if the server leaves out the list of a letter without countries', async () => {
  const data = [{ firstLetter: 'I' }, { firstLetter: 'M', areaPhoneCode: [{ areaCode: '+1', areaNameCN: '美国' }] }]
  mockServer({ '/account/getAreaCode': data })
  const { result } = renderHook(useAreaCodes)
  await waitFor(() => expect(result.current.sections.map((section) => section.data.length)).toEqual([0, 1]))
})
