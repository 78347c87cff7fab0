import { renderHook, waitFor } from '@testing-library/react-native'
import { http } from '@/core/http/http'
import { useAreaCodes } from './useAreaCodes'

test('loads the area codes if the server leaves out the list of a letter without countries', async () => {
  const data = [{ firstLetter: 'I' }, { firstLetter: 'M', areaPhoneCode: [{ areaCode: '+1', areaNameCN: '美国' }] }]
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data })
  const { result } = renderHook(useAreaCodes)
  await waitFor(() => expect(result.current.sections.map((section) => section.data.length)).toEqual([0, 1]))
})
