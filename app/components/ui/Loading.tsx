import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import { ErrorPage } from '@/core/page/ErrorPage'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { LoadingCover } from './LoadingCover'
import { NavBar } from './NavBar'

export interface LoadingOrErrorProps {
  /** Whether the last request failed. If so, an error with a retry button replaces the spinner. */
  hasFailed?: boolean
  /** Sends the request again. The spinner is shown until the returned promise settles. */
  onRetry(): unknown
  /** Text below the spinner. */
  text?: string
}

export function LoadingOrError({ hasFailed, onRetry, text }: LoadingOrErrorProps) {
  const [retry, isRetrying] = useOneAtATime(onRetry)
  if (!hasFailed || isRetrying) return <LoadingView text={text} />
  return <ErrorPage onReload={retry} backHidden />
}

export const LoadingPage = ({ title, ...loading }: LoadingOrErrorProps & { title?: string }) => (
  <View style={styles.page}>
    <NavBar title={title} left={{ type: 'back' }} />
    <LoadingOrError {...loading} />
  </View>
)

/**
 * Wraps the view of a page so that it's rendered only when its data has loaded, that is, when `isLoaded` returns a
 * truthy value. Until then, the page shows a spinner or a retry button. Used in controllers:
 *
 *     this.loadView(withLoadingPage(DishScreen, ({ dishData }) => dishData.get('contentId')))
 */
export const withLoadingPage =
  <Props extends { loading: LoadingOrErrorProps }>(
    View: ComponentType<Props>,
    isLoaded: (props: Props) => unknown,
    title?: string | ((props: Props) => string | undefined),
  ) =>
  (props: Props) => {
    const waiting = <LoadingPage title={typeof title === 'function' ? title(props) : title} {...props.loading} />
    if (!isLoaded(props)) return waiting
    return (
      <LoadingCover cover={waiting}>
        <View {...props} />
      </LoadingCover>
    )
  }

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
