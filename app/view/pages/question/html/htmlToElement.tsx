import type { ReactElement, ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { type HtmlNode, parseHtml } from '@/components/content/parseHtml'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'
import { getNestedBlocks, toBlocks } from './htmlBlocks'
import type { HtmlStyles } from './htmlStyles'

export interface HtmlOptions {
  styles: HtmlStyles
  onLinkPress?(href?: string): void
  /**
   * Replaces the default rendering of a block. Return null to render nothing, or undefined for the default rendering.
   */
  renderNode?(node: HtmlNode): ReactElement | null | undefined
}

/**
 * Converts HTML to React elements with native texts and images, and calls `done` with them. Within each block, all text
 * comes first, followed by nested blocks such as pictures.
 */
export function htmlToElement(html: string, options: HtmlOptions, done: (elements: ReactNode) => void) {
  return parseHtml(html, (nodes = []) => done(domToElement(toBlocks(nodes), options)))
}

const domToElement = (blocks: HtmlNode[], options: HtmlOptions) =>
  blocks.map((node, index) => <Block key={index} node={node} options={options} />)

interface NodeProps {
  node: HtmlNode
  options: HtmlOptions
}

function Block({ node, options }: NodeProps) {
  const { styles, renderNode } = options
  const customElement = renderNode?.(node)
  if (customElement !== undefined) return customElement

  const { name, attribs, children = [] } = node
  if (name === 'img') {
    return (
      attribs?.src && (
        <View style={styles.imgWrapper}>
          <SignedImage source={{ uri: attribs.src }} contentFit="contain" style={styles.img as object} />
        </View>
      )
    )
  }
  if (name === 'code') return rendCodeBlock(children.map(({ text = '' }) => text).join(''), styles)

  const hasInlineContent = children.some(({ type }) => type === 'inline')
  return (
    <View style={styles[`${name}wrapper`]}>
      {(hasInlineContent || name === 'li') && (
        <Text>
          {name === 'li' && '  •  '}
          <InlineContent node={node} options={options} />
        </Text>
      )}
      <View style={styles[`${name}InnerWrapper`]}>{domToElement(getNestedBlocks(node), options)}</View>
    </View>
  )
}

/**
 * Renders the text and the inline elements in a node, but not its blocks. Each text has the style of its parent tag.
 */
function InlineContent({ node, options }: NodeProps) {
  const { styles, onLinkPress } = options
  return node.children?.map((child, index) => {
    const { type, name, text, attribs } = child
    if (type === 'block') return null
    // Skip Windows line breaks ("\r\n") between two tags. They are only formatting of the HTML source.
    if (text?.startsWith('\r') && !text.trim()) return null
    if (text !== undefined) {
      return (
        <Text key={index} style={styles[node.name]}>
          {text}
        </Text>
      )
    }
    const press = name === 'a' && onLinkPress ? () => onLinkPress(attribs?.href) : undefined
    return (
      <Text key={index} style={styles[name]} onPress={press}>
        <InlineContent node={child} options={options} />
        {name === 'br' && '\n'}
      </Text>
    )
  })
}

function rendCodeBlock(text: string, styles: HtmlStyles) {
  const lines = text.split('\n')
  if (!lines.at(-1)) lines.pop()
  return (
    <ScrollView horizontal style={styles.codeScrollView}>
      <View style={styles.codeWrapper}>
        {lines.map((line, index) => (
          <View key={index} style={styles.codeRow}>
            <View style={styles.lineNumWrapper}>
              <Text style={styles.lineNum}>{index + 1}.</Text>
            </View>
            <View style={styles.codeLineWrapper}>
              <Text style={styles.codeLine}>{line}</Text>
            </View>
          </View>
        ))}
      </View>
    </ScrollView>
  )
}
