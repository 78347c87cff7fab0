import { settings } from '@/core/settings'
import { parseHTML, replaceATagStyle, replaceTagStyle } from './html'

test.each([
  ['a tag without a style', '<p class="a">x</p>', '<p class="a" style="top:0">x</p>'],
  ['a tag with a style', `<P style='left:0'>x</P>`, `<P style='left:0;top:0'>x</P>`],
  ['a self-closing tag', '<p/>', '<p style="top:0"/>'],
  ['a tag with ">" in an attribute', '<p title="a > b">x</p>', '<p title="a > b" style="top:0">x</p>'],
  ['no tag whose name only starts the same', '<pre>x</pre>', '<pre>x</pre>'],
])('adds CSS to %s', (_case, html, styled) => {
  expect(replaceTagStyle(html, 'p', 'top:0')).toBe(styled)
})

test('colors links and the text inside them, and nothing else', () => {
  const html = '<p>a</p><a href="/b"><span style="top:0">b</span></a><span>c</span>'
  expect(replaceATagStyle(html)).toBe(
    '<p>a</p><a href="/b" style="color:#586c93;"><span style="top:0;color:#586c93;">b</span></a><span>c</span>',
  )
})

test.each(['<img ', `<img "'`, '<a '])(
  'does not freeze the app if somebody posts thousands of unclosed tags like %s',
  (tag) => {
    const html = tag.repeat(100_000 / tag.length)
    const start = performance.now()
    expect(replaceATagStyle(parseHTML(html, 345))).toBe(html)
    expect(performance.now() - start).toBeLessThan(500)
  },
)

test.each([
  ['the Flash player', 'http://static.video.qq.com/TPout.swf?vid=x0012&auto=1'],
  ['a video page', 'https://v.qq.com/x/page/x0012.html?from=a'],
])('replaces an old embed of %s with a player of the given width', (_case, src) => {
  const html = parseHTML(`<embed type="a" src="${src}" width="100" height="80" />`, 345)
  expect(html).toMatch(/^<iframe class="video_iframe".* height="230px" width="345px".*><\/iframe>$/)
  expect(html).toContain(' src="https://v.qq.com/iframe/player.html?vid=x0012&width=345&height=230&auto=0"')
})

test('keeps other embeds, and escapes the video id in the player’s URL', () => {
  const other = '<embed src="https://example.org/a/b.html" width="1" height="1"/>'
  expect(parseHTML(other, 345)).toBe(other)
  expect(parseHTML('<embed src="https://v.qq.com/TPout.swf?vid=a"/>', 345)).not.toContain('iframe')
  const breakout = '<embed src="http://static.video.qq.com/TPout.swf?vid=%22%20onload%3D%22a"/>'
  expect(parseHTML(breakout, 345)).toContain('vid=%22%20onload%3D%22a&')
})

test('images fill the width; the URLs of own images are resized and signed, and their height is reserved', () => {
  const own = `https://img.${settings.domain}/a.jpg?1500X1000`
  const html = parseHTML(`<img src="${own}"><img src="https://example.org/b.jpg" style="top:0">`, 345)
  expect(html).toMatch(
    /^<img src="[^"]*\/a\.jpg\?1500X1000&imageView2[^"]*&sign=\w+&t=\w+" style="aspect-ratio:auto 1500\/1000;width:100%;">/,
  )
  expect(html).toContain('<img src="https://example.org/b.jpg" style="top:0;width:100%;">')
  expect(parseHTML(undefined, 345)).toBe('')
  const small = parseHTML(`<img src="https://img.${settings.domain}/a.png?60X40">`, 345, true)
  expect(small).toMatch(/ style="aspect-ratio:auto 60\/40;max-width:100%;" width="60">$/)
})
