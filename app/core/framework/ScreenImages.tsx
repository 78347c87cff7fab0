import { createContext, type ReactNode } from 'react'
import { useShow } from './useShow'

/** Whether images load. False for the images of a screen that is far below the top of the stack. */
export const ImageLoadingContext = createContext(true)

/**
 * Releases the memory of a screen's images while the screen is far below the top of the stack. Phones keep the decoded
 * images of covered screens, so a few dozen open screens would use up the memory.
 */
export const ScreenImages = ({ children }: { children: ReactNode }) => (
  <ImageLoadingContext value={useShow()}>{children}</ImageLoadingContext>
)
