import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import { ErrorPage } from '@/core/page/ErrorPage'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { FirstView } from './FirstView'
import { NavBar } from './NavBar'

export interface LoadingProps {
  /** The last load was refused or never answered. */
  hasFailed?: boolean
  /** Loads again. The spinner turns until its promise settles. */
  onRetry(): unknown
  /** Tells what takes so long. */
  text?: string
}

/** What stands in the place of content that isn't there yet: a spinner, or after a failure the way to try again. */
export function Loading({ hasFailed, onRetry, text }: LoadingProps) {
  const [retry, isRetrying] = useOneAtATime(onRetry)
  if (!hasFailed || isRetrying) return <LoadingView text={text} />
  return <ErrorPage onReload={retry} backHidden />
}

/** What a page draws until it has its content. */
export const LoadingPage = ({ title, ...loading }: LoadingProps & { title?: string }) => (
  <View style={styles.page}>
    <NavBar title={title} left={{ type: 'back' }} />
    <Loading {...loading} />
  </View>
)

/**
 * The view of a page that needs a record, for the `loadView` of its controller. Until that is there the page waits, or
 * offers to try again:
 *
 *     this.loadView(whenLoaded(DishScreen, ({ dishData }) => dishData.get('contentId')))
 */
export const whenLoaded =
  <Props extends { loading: LoadingProps }>(
    View: ComponentType<Props>,
    isLoaded: (props: Props) => unknown,
    title?: string | ((props: Props) => string | undefined),
  ) =>
  (props: Props) => {
    const waiting = <LoadingPage title={typeof title === 'function' ? title(props) : title} {...props.loading} />
    if (!isLoaded(props)) return waiting
    return (
      <FirstView cover={waiting}>
        <View {...props} />
      </FirstView>
    )
  }

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
