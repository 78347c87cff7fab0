import { useEffect, useState } from 'react'
import { Uploader, type UploaderOptions } from './Uploader'

/**
 * Returns `setUploader`, a function that creates an `Uploader`. Its uploads are aborted when the component unmounts.
 */
export function useUploaders() {
  const [uploaders] = useState(() => new Set<{ invalidate(): void }>())
  useEffect(
    () => () => {
      for (const uploader of uploaders) uploader.invalidate()
    },
    [uploaders],
  )
  return {
    setUploader<T = string>(options: UploaderOptions<T>) {
      const uploader = new Uploader(options)
      uploaders.add(uploader)
      return uploader
    },
  }
}
