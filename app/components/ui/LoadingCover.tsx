import { createContext, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import type { PageState } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'

/** Time in ms after which loaded content is shown, even if the content above it still hasn't loaded. */
const COVER_TIMEOUT_MS = 3000

/**
 * Components inside a `LoadingCover` call this function if they aren't ready to be shown, to keep the cover. It returns
 * a function that they call as soon as they are ready.
 */
const KeepCoverContext = createContext<(() => () => void) | undefined>(undefined)

interface LoadingCoverProps {
  /** Whether the content at the top has loaded. If so, the cover is removed. */
  isTopLoaded?: boolean
  /**
   * Whether the content below the top has loaded. If so, the cover is removed after three seconds at the latest, even
   * if the content at the top hasn't loaded.
   */
  isRestLoaded?: boolean
  /** Element that covers the children. Defaults to a spinner. */
  cover?: ReactNode
  /**
   * If this is a function, `hasTimedOut` is true if the cover was removed before the content at the top had loaded.
   * Leave out that content then: it would push down what the user is already reading.
   */
  children: ReactNode | ((hasTimedOut: boolean) => ReactNode)
}

/**
 * Covers its children with a loading indicator until the content at the top has loaded. Without the cover, late content
 * would push down the rest while the user is about to tap it. Also waits for each `HtmlWebView` among the children.
 */
export function LoadingCover({
  isTopLoaded = true,
  isRestLoaded = true,
  cover = <LoadingView />,
  children,
}: LoadingCoverProps) {
  const [isShown, setShown] = useState(false)
  const [hasTimedOut, setTimedOut] = useState(false)
  const pendingCount = useRef(0)

  const uncoverWhenReady = useStableCallback(() => {
    if (isTopLoaded && !pendingCount.current) setShown(true)
  })
  const [keepCover] = useState(() => () => {
    pendingCount.current++
    return () => {
      pendingCount.current--
      uncoverWhenReady()
    }
  })
  // The layout effects of the children run first, so all components that aren't ready have called `keepCover` by now.
  useLayoutEffect(uncoverWhenReady)
  useEffect(() => {
    if (isShown || !isRestLoaded) return
    const timer = setTimeout(() => {
      setTimedOut(true)
      setShown(true)
    }, COVER_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [isShown, isRestLoaded])

  return (
    <View aria-busy={!isShown} style={styles.page}>
      {/* `collapsable={false}` keeps this view in the native hierarchy when `aria-hidden` becomes false. If Android
          removed the view, a focused text input inside would lose focus. */}
      <View aria-hidden={!isShown} collapsable={false} style={styles.page}>
        <KeepCoverContext value={keepCover}>
          {typeof children === 'function' ? children(hasTimedOut) : children}
        </KeepCoverContext>
      </View>
      {!isShown && <View style={StyleSheet.absoluteFill}>{cover}</View>}
    </View>
  )
}

/** Returns whether the first page of a list has loaded (it may be empty) or failed to load. */
export const isFirstPageSettled = (list: PageState<never>) =>
  !list.get('data').isEmpty() || !list.get('hasMore') || Boolean(list.get('hasFailed'))

/**
 * Keeps the cover of the surrounding `LoadingCover` until `isReady` is true, e.g. until a component knows its height.
 */
export function useKeepCoverUntil(isReady: boolean) {
  const keepCover = useContext(KeepCoverContext)
  useLayoutEffect(() => (isReady ? undefined : keepCover?.()), [isReady, keepCover])
}

const styles = StyleSheet.create({ page: { flex: 1 } })
