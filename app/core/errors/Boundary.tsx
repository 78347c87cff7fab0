import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { answerCache } from '@/core/util/answerCache'
import { errorHandle } from './errorHandle'

interface BoundaryProps {
  onError?(): void
  /** A function is called within the boundary: for content that already fails while it is put together. */
  children: ReactNode | (() => ReactNode)
}

interface BoundaryState {
  isBroken: boolean
  children?: BoundaryProps['children']
}

/** For what React throws while it draws. A stored answer may be the cause: the next start does without them. */
export function handleDrawingError(error: Error) {
  answerCache.clear()
  errorHandle(error)
}

/** What can't be drawn is left out, and the rest of the screen stays. New children get another try. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  override state: BoundaryState = { isBroken: false }

  static getDerivedStateFromError() {
    return { isBroken: true }
  }

  static getDerivedStateFromProps({ children }: BoundaryProps, state: BoundaryState): BoundaryState | null {
    return children === state.children ? null : { children, isBroken: false }
  }

  override componentDidCatch(error: Error) {
    handleDrawingError(error)
    this.props.onError?.()
  }

  override render() {
    const { children } = this.props
    // Without any height, rows like this would leave the end of a list in view, and it would load page after page.
    if (this.state.isBroken) return <View style={styles.gap} />
    return typeof children === 'function' ? <Drawn draw={children} /> : children
  }
}

const Drawn = ({ draw }: { draw: () => ReactNode }) => draw()

const styles = StyleSheet.create({
  gap: { height: 20 },
})
