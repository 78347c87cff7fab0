import type { Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { usePreservedScrollPosition } from '@/core/framework/preservedState'
import { KeyboardSpacer } from './KeyboardSpacer'
import { RestoringScrollView } from './RestoringScrollView'
import { useBottomInsetStyle } from './useBottomInsetStyle'

/**
 * The scroll view of a page whose content reaches the bottom of the screen. It leaves room for the phone's navigation
 * buttons. Pages with a bottom bar don't need that and use a plain `ScrollView`.
 */
export const PageScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <>
    <RestoringScrollView
      {...props}
      savedPosition={usePreservedScrollPosition()}
      contentContainerStyle={useBottomInsetStyle(props.contentContainerStyle)}
    />
    <KeyboardSpacer />
  </>
)
