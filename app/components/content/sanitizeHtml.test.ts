import { sanitizeHtml } from './sanitizeHtml'

test.each([
  ['styled text', '<p style="color:red" align="center">a <b>b</b>\n<font size="4">c</font></p>'],
  ['lists and tables', '<ul><li>a</li></ul><table border="1"><tr><td colspan="2">b</td></tr></table>'],
  ['pictures', '<img src="https://a.test/b.jpg" width="10"><br><img src="data:image/png;base64,AA">'],
  [
    'links to the app and to other websites',
    '<a href="/recipe/1">a</a><a href="pqo://a/b">b</a><a href="https://c.test">c</a>',
  ],
  [
    'video players with an https address, in a sandbox',
    '<iframe sandbox="allow-scripts allow-same-origin" src="https://v.qq.com/a" allowfullscreen=""></iframe>',
  ],
])('keeps %s unchanged', async (_case, html) => {
  expect(await sanitizeHtml(html)).toBe(html)
})

test.each([
  ['a script', 'a<script>alert(1)</script>b', 'ab'],
  ['a script tag nested in a broken tag', '<scr<script></script>ipt>alert(1)</script>', 'ipt&#62;alert(1)'],
  ['a style sheet', '<style>p { color: red }</style><p>a</p>', '<p>a</p>'],
  ['event handlers', '<img src="/a" onerror="alert(1)"><p OnClick=alert(1)>b</p>', '<img src="/a"><p>b</p>'],
  ['a javascript: link', '<a href="javascript:alert(1)">a</a>', '<a>a</a>'],
  ['a javascript: link disguised with entities', '<a href=" jav&#x09;ascript&colon;alert(1)">a</a>', '<a>a</a>'],
  ['a data: link that contains a page', '<a href="data:text/html,<script>alert(1)</script>">a</a>', '<a>a</a>'],
  ['an attribute that contains a tag', `<p title='"><script>'>a</p>`, '<p title="&#34;&#62;&#60;script&#62;">a</p>'],
  ['text that looks like a tag', '&lt;script&gt;', '&#60;script&#62;'],
  ['an SVG image with scripts', '<svg onload="alert(1)"><a xlink:href="javascript:alert(1)">a</a></svg>', '<a>a</a>'],
  ['a form', '<form action="https://a.test"><input name="password">a</form>', 'a'],
  ['a redirect to another page', '<meta http-equiv="refresh" content="0;url=//a.test"><base href="//a.test">', ''],
  ['a video player with an http address', '<iframe src="http://a.test"></iframe>', ''],
  ['a video player with embedded HTML', '<iframe srcdoc="<script>alert(1)</script>"></iframe>', ''],
  ['old plug-ins', '<object data="a.swf"><embed src="a.swf"></object>', ''],
])('removes or escapes %s', async (_case, html, cleaned) => {
  expect(await sanitizeHtml(html)).toBe(cleaned)
})

test('adds https: to addresses without a scheme', async () => {
  expect(await sanitizeHtml('<img src="//a.test/b.jpg">')).toBe('<img src="https://a.test/b.jpg">')
})
