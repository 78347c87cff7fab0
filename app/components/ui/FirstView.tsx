import { createContext, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import type { PageState } from '@/core/list/PageHelper'
import { useStable } from '@/core/util/useStable'

/** Nobody waits longer for what may never come. */
const LONGEST_WAIT = 3000

/** Tells the first view to wait, and gives what ends that. */
const Wait = createContext<(() => () => void) | undefined>(undefined)

interface FirstViewProps {
  /** What stands above the rest has come. */
  isReady?: boolean
  /** The rest has come, and waits. */
  hasRest?: boolean
  /** Covers everything until then. */
  cover?: ReactNode
  /** `isLate` tells that the rest is shown already: what comes now would move it. */
  children: ReactNode | ((isLate: boolean) => ReactNode)
}

/**
 * Shows its children once what stands above others has come, so that nothing moves away under a finger. HTML within it
 * is waited for by itself.
 */
export function FirstView({ isReady = true, hasRest = true, cover = <LoadingView />, children }: FirstViewProps) {
  const [isShown, setShown] = useState(false)
  const [isLate, setLate] = useState(false)
  const missing = useRef(0)

  const check = useStable(() => {
    if (isReady && !missing.current) setShown(true)
  })
  const [wait] = useState(() => () => {
    missing.current++
    return () => {
      missing.current--
      check()
    }
  })
  // The children have told by now what they wait for.
  useLayoutEffect(check)
  useEffect(() => {
    if (isShown || !hasRest) return
    const timer = setTimeout(() => {
      setLate(true)
      setShown(true)
    }, LONGEST_WAIT)
    return () => clearTimeout(timer)
  }, [isShown, hasRest])

  return (
    <View aria-busy={!isShown} style={styles.page}>
      {/* A phone would take out a view that no longer does anything, and the field within would lose the focus. */}
      <View aria-hidden={!isShown} collapsable={false} style={styles.page}>
        <Wait value={wait}>{typeof children === 'function' ? children(isLate) : children}</Wait>
      </View>
      {!isShown && <View style={StyleSheet.absoluteFill}>{cover}</View>}
    </View>
  )
}

/** A list has its first rows, or gets none. */
export const isKnown = (list: PageState<never>) =>
  !list.get('data').isEmpty() || !list.get('hasMore') || Boolean(list.get('hasFailed'))

/** Makes the `FirstView` around a part wait until that has its size. */
export function useFirstView(isReady: boolean) {
  const wait = useContext(Wait)
  useLayoutEffect(() => (isReady ? undefined : wait?.()), [isReady, wait])
}

const styles = StyleSheet.create({ page: { flex: 1 } })
