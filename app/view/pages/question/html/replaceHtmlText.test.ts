import { htmlToText } from './htmlToText'
import { replaceHtmlText } from './replaceHtmlText'

const ANSWER = `<p>先<b>筛</b>两次，再看<a href="/recipe/1001">这个方子</a></p>
<p><img src="/a"></p>
<ul><li>糖</li><li><p>盐</p></li></ul>
<p>烤<br>好了</p>`.replaceAll('\n', '')

test.each([
  ['no edit', '', '', '', ''],
  ['one letter', '两', '三', '两', '三'],
  ['one letter in a link', '方子', '方法', '方子', '方法'],
  ['a removed line, with its list item', '盐\n', '', '<li><p>盐</p></li>', ''],
  ['a removed line at the end of a paragraph', '\n好了', '', '<br>好了', ''],
  ['a new line after a link, outside of the link', '方子', '方子\n<新>', '</a>', '</a>\n&#60;新>'],
  ['two joined lines', '糖\n盐', '糖盐', '<li>糖</li><li><p>盐</p></li>', '<li>糖盐</li>'],
])('changes only the edited part of the HTML: %s', async (_case, read, typed, former, changed) => {
  const text = (await htmlToText(ANSWER)).replace(read, typed)
  expect(await replaceHtmlText(ANSWER, text)).toBe(ANSWER.replace(former, changed))
})

test.each([
  ['plain text without tags', 'a &#60;b\n', 'a <b\n', '1 & <b\n\n', '1 &#38; &#60;b\n\n'],
  ['a picture in a paragraph', '<p>a<img src="/a">b</p>', 'a\nb', 'a\nc', '<p>a<img src="/a">c</p>'],
  ['a picture between two lines', '<p>a<br><img src="/a"><br>b</p>', 'a\n\nb', 'a\nb', '<p>a<br><img src="/a">b</p>'],
  ['text added to a picture', '<img src="/a">', '', 'a', 'a<img src="/a">'],
  ['a new empty line above a picture', '<p><a>a</a><img>b</p>', 'a\nb', 'a\n\nb', '<p><a>a</a><br><br><img>b</p>'],
  ['a rewritten line', '<p>aab<b>c</b></p>', 'aabc', 'xcyz', '<p>xcyz<b></b></p>'],
  ['an empty line between new ones', '<p>a</p><p>b</p><p>c</p>', 'a\nb\nc', 'x\n\ny', '<p>x\n</p><p></p><p>y</p>'],
  ['a line removed with its line break', '<b>a</b><br>b<br><a>c</a>', 'a\nb\nc', 'a\nc', '<b>a</b><br><a>c</a>'],
  ['edited lines around bold text', '<p>a<br><b>b</b><br>c</p>', 'a\nb\nc', 'x\nb\ny', '<p>x<br><b>b</b><br>y</p>'],
  ['edited lines around a link', '<p>aaa<br><a>b</a></p>', 'aaa\nb', 'xyz\nb\nc', '<p>xyz\n<a>b</a>\nc</p>'],
  ['a new empty line above an edited one', '<p>aa<a>b</a>c<br></p>', 'aabc\n', '\naabd\n', '<p>\naa<a>b</a>d<br></p>'],
  ['text added before a link', '<p><a>b</a></p>', 'b', 'ab', '<p>a<a>b</a></p>'],
  ['text added around a link', '<p>🍞<a>b</a>c</p>', '🍞bc', '1🍞b2c3', '<p>1🍞<a>b</a>2c3</p>'],
  ['two joined lines', '<b>a</b><br>\n<i>b</i>', 'a\nb', 'ab', '<b>a</b><i>b</i>'],
  ['text removed before an audio element', '<li>a<audio></audio></li>b', 'a\nb', 'b', '<li><audio></audio></li>b'],
  ['lines added above and below', '<p>a</p><b>b</b><p>c</p>', 'a\nb\nc', 'x\na\nb\ny', '<p>x\na</p><b>b</b><p>y</p>'],
  ['bold text that spans two lines', '<b>a<br>b</b>c', 'a\nbc', 'a\nbd', '<b>a<br>b</b>d'],
  ['tags that are never closed', '<p>a<p><b>b<ul><li>c<li>d', 'a\nb\nc\nd', 'a\nb\nx\nd', '<p>a<p><b>b<ul><li>x<li>d'],
  ['whitespace between tags', '\n<ul>\n  <li>a</li>\n</ul>\n', 'a', 'b', '\n<ul>\n  <li>b</li>\n</ul>\n'],
  ['a removed list item', '<ul>\n <li><h3>a</h3></li>\n <li>b</li></ul>', 'a\nb', 'b', '<ul>\n <li>b</li></ul>'],
  ['named character entities', '<p>180&deg;C &lt;b&gt;</p>', '180°C <b>', '170°C <b>', '<p>170°C &#60;b></p>'],
  ['a nested list', '<ul><li>a<ul><li>b</li></ul></li></ul>', 'a\nb', 'b', '<ul><li><ul><li>b</li></ul></li></ul>'],
  [
    'a table and a video',
    '<table><tr><td>a</td><td title="b>c">d</td></tr></table><iframe src="/v"></iframe>',
    'a\nd',
    'd',
    '<table><tr><td></td><td title="b>c">d</td></tr></table><iframe src="/v"></iframe>',
  ],
])('converts HTML to text, and puts the edited text back: %s', async (_case, html, text, typed, changed) => {
  expect(await htmlToText(html)).toBe(text)
  expect(await replaceHtmlText(html, typed)).toBe(changed)
})
