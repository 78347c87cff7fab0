import { Image, type ImageProps, type ImageSource } from 'expo-image'
import { useEffect, useState } from 'react'
import { onNetworkReturn } from '@/core/util/onNetworkReturn'

interface RetryingImageProps extends Omit<ImageProps, 'source'> {
  /** Pass a function for a signed URL: the signature may have expired when the image is loaded again. */
  source: ImageProps['source'] | (() => ImageSource)
}

/** The `Image` of expo-image. If an image fails to load, it's loaded again when the network is back. */
export function RetryingImage({ source, onError, ...props }: RetryingImageProps) {
  const [attempt, setAttempt] = useState(0)
  const [failedAttempt, setFailedAttempt] = useState<number>()
  const hasFailed = failedAttempt === attempt

  useEffect(() => (hasFailed ? onNetworkReturn(() => setAttempt((last) => last + 1)) : undefined), [hasFailed])

  return (
    <Image
      key={attempt}
      {...props}
      source={typeof source === 'function' ? source() : source}
      onError={(event) => {
        onError?.(event)
        setFailedAttempt(attempt)
      }}
    />
  )
}
