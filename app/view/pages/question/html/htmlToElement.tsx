import type { ReactElement, ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { type HtmlNode, parseHtml } from '@/components/content/parseHtml'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'
import { blocksIn, toBlocks } from './htmlBlocks'
import type { HtmlStyles } from './htmlStyles'

export interface HtmlOptions {
  styles: HtmlStyles
  onLinkPress?(href?: string): void
  /** Draws a block in its own way, or nothing at all with null. Without an answer it is drawn as usual. */
  renderNode?(node: HtmlNode): ReactElement | null | undefined
}

/** Draws HTML with native texts and pictures. A block shows all its text first, then the blocks in it. */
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
  const own = renderNode?.(node)
  if (own !== undefined) return own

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

  const isLine = children.some(({ type }) => type === 'inline')
  return (
    <View style={styles[`${name}wrapper`]}>
      {(isLine || name === 'li') && (
        <Text>
          {name === 'li' && '  •  '}
          <Line node={node} options={options} />
        </Text>
      )}
      <View style={styles[`${name}InnerWrapper`]}>{domToElement(blocksIn(node), options)}</View>
    </View>
  )
}

/** What stands in the lines of a node. Each text has the style of the tag right around it. */
function Line({ node, options }: NodeProps) {
  const { styles, onLinkPress } = options
  return node.children?.map((child, index) => {
    const { type, name, text, attribs } = child
    if (type === 'block') return null
    // A line break of the source, between two tags.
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
        <Line node={child} options={options} />
        {name === 'br' && '\n'}
      </Text>
    )
  })
}

/** Code with the number of each line. */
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
