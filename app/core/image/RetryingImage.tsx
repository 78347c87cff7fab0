import { Image, type ImageProps, type ImageSource } from 'expo-image'
import { useContext, useEffect, useState } from 'react'
import { ImageLoadingContext } from '@/core/framework/ImageLoadingProvider'
import { scheduleRetry } from '@/core/util/scheduleRetry'

interface RetryingImageProps extends Omit<ImageProps, 'source'> {
  /** Pass a function for a signed URL: the signature may have expired when the image is loaded again. */
  source: ImageProps['source'] | (() => ImageSource)
}

/**
 * The `Image` of expo-image, which also retries to load a failed image: a few times after a delay, and whenever the
 * phone gets a new connection.
 */
export function RetryingImage({ source, onError, ...props }: RetryingImageProps) {
  const [attempt, setAttempt] = useState(0)
  const [failedAttempt, setFailedAttempt] = useState<number>()
  const hasFailed = failedAttempt === attempt
  const isLoading = useContext(ImageLoadingContext)

  useEffect(() => (hasFailed ? scheduleRetry(attempt, () => setAttempt(attempt + 1)) : undefined), [hasFailed, attempt])

  return (
    <Image
      // A new key, because in browsers an image without a source keeps its former one.
      key={isLoading ? attempt : 'released'}
      {...props}
      source={isLoading ? (typeof source === 'function' ? source() : source) : undefined}
      onError={(event) => {
        onError?.(event)
        setFailedAttempt(attempt)
      }}
    />
  )
}
