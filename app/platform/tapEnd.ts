import type { ViewProps } from 'react-native'

/** The props by which a view hears that the tap which it has caught is over. */
export const tapEnd = (onEnd: () => void): ViewProps => ({ onResponderRelease: onEnd, onResponderTerminate: onEnd })
