import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { responseCache } from '@/core/util/responseCache'
import { errorHandle } from './errorHandle'

interface BoundaryProps {
  onError?(): void
  /** Pass a function if creating the elements may throw, too: it is called inside the boundary. */
  children: ReactNode | (() => ReactNode)
}

interface BoundaryState {
  isBroken: boolean
  children?: BoundaryProps['children']
}

/**
 * Handles an error that was thrown while rendering. Clears the cached responses, too: if one of them caused the error,
 * the next start would fail again.
 */
export function handleRenderError(error: Error) {
  responseCache.clear()
  errorHandle(error)
}

/**
 * Error boundary: if its children throw while rendering, it shows a gap in their place, and the rest of the screen
 * stays. It tries again when it gets new children.
 */
export class ErrorBoundary extends Component<BoundaryProps, BoundaryState> {
  override state: BoundaryState = { isBroken: false }

  static getDerivedStateFromError() {
    return { isBroken: true }
  }

  static getDerivedStateFromProps({ children }: BoundaryProps, state: BoundaryState): BoundaryState | null {
    return children === state.children ? null : { children, isBroken: false }
  }

  override componentDidCatch(error: Error) {
    handleRenderError(error)
    this.props.onError?.()
  }

  override render() {
    const { children } = this.props
    // The gap has some height in case this is a row of a list. If all rows failed, a list without height would load
    // page after page.
    if (this.state.isBroken) return <View style={styles.gap} />
    return typeof children === 'function' ? <FunctionAsChild draw={children} /> : children
  }
}

const FunctionAsChild = ({ draw }: { draw: () => ReactNode }) => draw()

const styles = StyleSheet.create({
  gap: { height: 20 },
})
