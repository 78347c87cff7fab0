import type { Ref } from 'react'
import { ScrollView, type ScrollViewProps } from 'react-native'
import { useEndSpace } from './useEndSpace'

/** What scrolls down to the end of the screen. Above a bar of the page a `ScrollView` does. */
export const ScrollPage = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView {...props} contentContainerStyle={useEndSpace(props.contentContainerStyle)} />
)
