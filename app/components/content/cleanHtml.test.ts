import { cleanHtml } from './cleanHtml'

test.each([
  ['text with its looks', '<p style="color:red" align="center">a <b>b</b>\n<font size="4">c</font></p>'],
  ['a list and a table', '<ul><li>a</li></ul><table border="1"><tr><td colspan="2">b</td></tr></table>'],
  ['pictures', '<img src="https://a.test/b.jpg" width="10"><br><img src="data:image/png;base64,AA">'],
  [
    'links into the app and out of it',
    '<a href="/recipe/1">a</a><a href="pqo://a/b">b</a><a href="https://c.test">c</a>',
  ],
  ['a secure player', '<iframe src="https://v.qq.com/a" allowfullscreen=""></iframe>'],
])('%s stay as they are', async (_case, html) => {
  expect(await cleanHtml(html)).toBe(html)
})

test.each([
  ['a script', 'a<script>alert(1)</script>b', 'ab'],
  ['a script that hides in another tag', '<scr<script></script>ipt>alert(1)</script>', 'ipt&#62;alert(1)'],
  ['a style sheet', '<style>p { color: red }</style><p>a</p>', '<p>a</p>'],
  ['event attributes', '<img src="/a" onerror="alert(1)"><p OnClick=alert(1)>b</p>', '<img src="/a"><p>b</p>'],
  ['a script as an address', '<a href="javascript:alert(1)">a</a>', '<a>a</a>'],
  ['one that is written around the rules', '<a href=" jav&#x09;ascript&colon;alert(1)">a</a>', '<a>a</a>'],
  ['a page as an address', '<a href="data:text/html,<script>alert(1)</script>">a</a>', '<a>a</a>'],
  ['a value that closes its tag', `<p title='"><script>'>a</p>`, '<p title="&#34;&#62;&#60;script&#62;">a</p>'],
  ['text that reads like a tag', '&lt;script&gt;', '&#60;script&#62;'],
  ['a drawing that runs scripts', '<svg onload="alert(1)"><a xlink:href="javascript:alert(1)">a</a></svg>', '<a>a</a>'],
  ['a form', '<form action="https://a.test"><input name="password">a</form>', 'a'],
  [
    'another page in place of this one',
    '<meta http-equiv="refresh" content="0;url=//a.test"><base href="//a.test">',
    '',
  ],
  ['an insecure player', '<iframe src="http://a.test"></iframe>', ''],
  ['a player with a page of its own', '<iframe srcdoc="<script>alert(1)</script>"></iframe>', ''],
  ['old plug-ins', '<object data="a.swf"><embed src="a.swf"></object>', ''],
])('%s goes', async (_case, html, cleaned) => {
  expect(await cleanHtml(html)).toBe(cleaned)
})

test('an address that leaves out its scheme gets one', async () => {
  expect(await cleanHtml('<img src="//a.test/b.jpg">')).toBe('<img src="https://a.test/b.jpg">')
})
