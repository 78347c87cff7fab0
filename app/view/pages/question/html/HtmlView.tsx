import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useKeepCoverUntil } from '@/components/ui/LoadingCover'
import { type HtmlStyles, htmlStyles } from './htmlStyles'
import { type HtmlOptions, htmlToElement } from './htmlToElement'

interface HtmlViewProps extends Omit<HtmlOptions, 'styles'> {
  value?: string
  /** Styles by tag name, e.g. for "p". They replace the default styles of these tags. */
  stylesheet?: HtmlStyles
  style?: StyleProp<ViewStyle>
}

/** Renders a short piece of HTML with native texts and images instead of a web view. */
export function HtmlView({ value = '', stylesheet, style, ...options }: HtmlViewProps) {
  const [content, setContent] = useState<ReactNode>()
  useKeepCoverUntil(!value || content !== undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: parse the HTML only when it changes, not on every render
  useEffect(() => {
    let isCurrent = true
    htmlToElement(value, { ...options, styles: { ...htmlStyles, ...stylesheet } }, (elements) => {
      if (isCurrent) setContent(elements)
    })
    return () => {
      isCurrent = false
    }
  }, [value])

  return <View style={style}>{content}</View>
}
