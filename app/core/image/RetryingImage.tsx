import { Image, type ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'
import { onNetworkReturn } from '@/core/util/onNetworkReturn'

/** The `Image` of expo-image. If an image fails to load, it's loaded again when the network is back. */
export function RetryingImage({ onError, ...props }: ImageProps) {
  const [attempt, setAttempt] = useState(0)
  const [failedAttempt, setFailedAttempt] = useState<number>()
  const hasFailed = failedAttempt === attempt

  useEffect(() => (hasFailed ? onNetworkReturn(() => setAttempt((last) => last + 1)) : undefined), [hasFailed])

  return (
    <Image
      key={attempt}
      {...props}
      onError={(event) => {
        onError?.(event)
        setFailedAttempt(attempt)
      }}
    />
  )
}
