import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useFirstView } from '@/components/ui/FirstView'
import { type HtmlStyles, htmlStyles } from './htmlStyles'
import { type HtmlOptions, htmlToElement } from './htmlToElement'

interface HtmlViewProps extends Omit<HtmlOptions, 'styles'> {
  value?: string
  /** Each entry takes the place of the usual one. */
  stylesheet?: HtmlStyles
  style?: StyleProp<ViewStyle>
}

/** A short piece of HTML, drawn with native texts and pictures. */
export function HtmlView({ value = '', stylesheet, style, ...options }: HtmlViewProps) {
  const [content, setContent] = useState<ReactNode>()
  useFirstView(!value || content !== undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the text is read once, not with every drawing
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
