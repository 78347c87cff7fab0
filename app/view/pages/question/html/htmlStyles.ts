import type { TextStyle } from 'react-native'
import { common } from '@/core/style/common'

/**
 * Styles by tag name. For `<p>`, "p" is the style of its text, "pwrapper" of the view around it, and "pInnerWrapper" of
 * the view around the blocks inside it. "text" is the style of text outside of all blocks.
 */
export type HtmlStyles = Record<string, TextStyle>

const createHeadingStyle = (fontSize: number, color: string): TextStyle => ({ fontSize, fontWeight: 'bold', color })
const contentWidth = common.size.width - 30

export const htmlStyles: HtmlStyles = {
  p: { fontSize: 16, lineHeight: 24, paddingVertical: 5, color: 'rgba(0,0,0,0.8)' },
  a: { fontSize: 16, fontFamily: 'monospace', paddingHorizontal: 4, marginHorizontal: 10, color: '#3498DB' },
  h1: createHeadingStyle(25.6, 'rgba(0,0,0,0.8)'),
  h2: createHeadingStyle(24, 'rgba(0,0,0,0.85)'),
  h3: createHeadingStyle(22.4, 'rgba(0,0,0,0.8)'),
  h4: createHeadingStyle(20.8, 'rgba(0,0,0,0.7)'),
  h5: createHeadingStyle(19.2, 'rgba(0,0,0,0.7)'),
  h6: createHeadingStyle(17.6, 'rgba(0,0,0,0.7)'),
  h1wrapper: { marginVertical: 15 },
  h2wrapper: { marginVertical: 15 },
  h3wrapper: { marginVertical: 13 },
  h4wrapper: { marginVertical: 13 },
  h5wrapper: { marginVertical: 12 },
  h6wrapper: { marginVertical: 12 },
  li: { fontSize: 14.4, color: 'rgba(0,0,0,0.7)' },
  liwrapper: { paddingLeft: 20, marginBottom: 10 },
  strong: { fontWeight: 'bold' },
  em: { fontStyle: 'italic' },
  blockquotewrapper: { paddingLeft: 20, borderLeftWidth: 3, borderLeftColor: '#3498DB' },
  img: { width: contentWidth, height: contentWidth },

  code: { fontFamily: 'monospace', paddingHorizontal: 5, color: '#E74C3C' },
  codeScrollView: { flexDirection: 'column', marginBottom: 15, backgroundColor: '#333' },
  codeWrapper: { flexDirection: 'column' },
  codeRow: { flexDirection: 'row', alignItems: 'center', height: 25 },
  lineNumWrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 55,
    height: 25,
    paddingLeft: 20,
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  lineNum: { width: 55, color: 'rgba(255,255,255,0.5)' },
  codeLineWrapper: { flexDirection: 'row', alignItems: 'center', height: 25, paddingHorizontal: 20 },
  codeLine: { fontFamily: 'monospace', color: '#E74C3C' },
}
