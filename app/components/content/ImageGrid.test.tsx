import { fireEvent, render, screen } from '@testing-library/react-native'
import { dialog } from '@/core/panel/dialog'
import { toImmutable } from '@/core/util/immutable'
import { toImageEntries } from './contentItem'
import { ImageGrid } from './ImageGrid'

test('pressing a picture opens a preview of all pictures that starts with this one', () => {
  const preview = jest.spyOn(dialog, 'previewImage').mockImplementation()
  const seen = jest.fn()
  render(<ImageGrid itemsData={toImmutable(toImageEntries(['a', 'b', 'c']))} onImagePress={seen} />)
  fireEvent.press(screen.getByLabelText('图片2'))
  expect(seen.mock.calls).toEqual([[1]])
  expect(preview.mock.calls).toEqual([[[{ url: 'a' }, { url: 'b' }, { url: 'c' }], 1]])
})
