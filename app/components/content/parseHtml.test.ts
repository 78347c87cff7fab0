import { type HtmlNode, parseHtml } from './parseHtml'

/** Blocks in square brackets, what stands in a line in round ones. */
function draw({ name, type, text, children = [] }: HtmlNode): string {
  const content = text === undefined ? `${name} ${children.map(draw).join('')}` : JSON.stringify(text)
  return type === 'block' ? `[${content}]` : `(${content})`
}

test.each([
  ['blocks and what stands in a line', '<P>a<b>b</b></P><br>', '[p ("a")(b ("b"))](br )'],
  [
    'all directly inside pre is a block',
    '<pre><span>a</span><b><span>b</span></b></pre>',
    '[pre [span ("a")][b (span ("b"))]]',
  ],
  [
    'a single line break is dropped, other space stays',
    '<p>a</p>\n<p>b</p>\n\n<p> </p>',
    '[p ("a")][p ("b")]("\\n\\n")[p (" ")]',
  ],
  ['entities are one text with what is around them', 'a &amp; b', '("a & b")'],
  ['tags that close themselves', '<div/>a<!-- b -->', '[div ]("a")'],
])('%s', async (_case, html, tree) => {
  await parseHtml(html, (nodes) => expect(nodes?.map(draw).join('')).toBe(tree))
  expect.assertions(1)
})

test('an element knows its attributes and its parent; an empty text gives nothing', async () => {
  const callback = jest.fn()
  await parseHtml('<p><IMG SRC="a?b&amp;c"></p>', callback)
  const [paragraph] = callback.mock.lastCall[0]
  expect(paragraph.children[0]).toMatchObject({ name: 'img', attribs: { src: 'a?b&c' }, parent: paragraph })
  await parseHtml('', callback)
  expect(callback.mock.lastCall).toEqual([undefined])
})
