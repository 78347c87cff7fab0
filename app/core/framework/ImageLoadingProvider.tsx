import { createContext, type ReactNode } from 'react'
import { useShow } from './useShow'

/** Whether images may load. False while their screen is covered by two or more others. */
export const ImageLoadingContext = createContext(true)

/**
 * Releases the images of a screen while two or more other screens cover it. Phones keep the decoded images of all open
 * screens in memory, which a few dozen screens would use up. Loads them again at once when the user goes back towards
 * the screen: after a delay, somebody who goes back quickly would see blank pictures.
 */
export const ImageLoadingProvider = ({ children }: { children: ReactNode }) => (
  <ImageLoadingContext value={useShow(true)}>{children}</ImageLoadingContext>
)
