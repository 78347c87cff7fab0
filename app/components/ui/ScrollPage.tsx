import type { Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { useKeptPlace } from '@/core/framework/kept'
import { KeyboardSpace } from './KeyboardSpace'
import { PlacedScrollView } from './PlacedScrollView'
import { useEndSpace } from './useEndSpace'

/** What scrolls down to the end of the screen. Above a bar of the page a `ScrollView` does. */
export const ScrollPage = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <>
    <PlacedScrollView
      {...props}
      place={useKeptPlace()}
      contentContainerStyle={useEndSpace(props.contentContainerStyle)}
    />
    <KeyboardSpace />
  </>
)
