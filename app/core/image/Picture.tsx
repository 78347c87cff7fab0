import { Image, type ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'
import { onNetworkReturn } from '@/core/util/onNetworkReturn'

/** The library's image view. A picture that failed loads again when the network is back. */
export function Picture({ onError, ...props }: ImageProps) {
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
