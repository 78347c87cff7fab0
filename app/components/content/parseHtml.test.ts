import { type HtmlNode, parseHtml } from './parseHtml'

/** Formats a node and its children as a string: blocks in square brackets, inline nodes in parentheses. */
function draw({ name, type, text, children = [] }: HtmlNode): string {
  const content = text === undefined ? `${name} ${children.map(draw).join('')}` : JSON.stringify(text)
  return type === 'block' ? `[${content}]` : `(${content})`
}

test.each([
  ['tells blocks and inline nodes apart', '<P>a<b>b</b></P><br>', '[p ("a")(b ("b"))](br )'],
  [
    'treats all direct children of pre as blocks',
    '<pre><span>a</span><b><span>b</span></b></pre>',
    '[pre [span ("a")][b (span ("b"))]]',
  ],
  [
    'drops single line breaks, but keeps other whitespace',
    '<p>a</p>\n<p>b</p>\n\n<p> </p>',
    '[p ("a")][p ("b")]("\\n\\n")[p (" ")]',
  ],
  ['merges entities with the text around them', 'a &amp; b', '("a & b")'],
  ['supports self-closing tags, and ignores comments', '<div/>a<!-- b -->', '[div ]("a")'],
])('%s', async (_case, html, tree) => {
  await parseHtml(html, (nodes) => expect(nodes?.map(draw).join('')).toBe(tree))
  expect.assertions(1)
})

test('sets the attributes and the parent of an element; the result for empty HTML is undefined', async () => {
  const callback = jest.fn()
  await parseHtml('<p><IMG SRC="a?b&amp;c"></p>', callback)
  const [paragraph] = callback.mock.lastCall[0]
  expect(paragraph.children[0]).toMatchObject({ name: 'img', attribs: { src: 'a?b&c' }, parent: paragraph })
  await parseHtml('', callback)
  expect(callback.mock.lastCall).toEqual([undefined])
})
