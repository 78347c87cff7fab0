import type { TextStyle } from 'react-native'
import { common } from '@/core/style/common'

/**
 * Styles by what they are for: "p" is the text in a paragraph, "pwrapper" the view around it, and "pInnerWrapper" the
 * view around the blocks in it. "text" is text that stands in no block.
 */
export type HtmlStyles = Record<string, TextStyle>

const heading = (fontSize: number, color: string): TextStyle => ({ fontSize, fontWeight: 'bold', color })
const width = common.size.width - 30

export const htmlStyles: HtmlStyles = {
  p: { fontSize: 16, lineHeight: 24, paddingVertical: 5, color: 'rgba(0,0,0,0.8)' },
  a: { fontSize: 16, fontFamily: 'monospace', paddingHorizontal: 4, marginHorizontal: 10, color: '#3498DB' },
  h1: heading(25.6, 'rgba(0,0,0,0.8)'),
  h2: heading(24, 'rgba(0,0,0,0.85)'),
  h3: heading(22.4, 'rgba(0,0,0,0.8)'),
  h4: heading(20.8, 'rgba(0,0,0,0.7)'),
  h5: heading(19.2, 'rgba(0,0,0,0.7)'),
  h6: heading(17.6, 'rgba(0,0,0,0.7)'),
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
  img: { width, height: width },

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
