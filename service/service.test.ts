import { createCipheriv } from 'node:crypto'
import { once } from 'node:events'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { PassThrough } from 'node:stream'
import { encryptToken } from '@/platform/encryptToken'
import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
import { scaleAmount } from './areas/recipe/amounts'
import { readFields } from './fields'
import { buildServer } from './server'
import { hoursAgo } from './shared/time'

function encrypt(text: string) {
  const cipher = createCipheriv('aes-128-cbc', SAMPLE_LOGIN_KEY, SAMPLE_LOGIN_IV)
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
}

let server: Awaited<ReturnType<typeof buildServer>>

/** Asks as the app does: with base parameters, a token and the cookies received so far. */
function visitor(cookie = '') {
  return async (method: 'GET' | 'POST', path: string, fields: Record<string, string | number> = {}) => {
    const parameters = new URLSearchParams({ uuid: 'test', ...fields } as Record<string, string>)
    const query = `${parameters}&csrfToken=${encryptToken(readFields(String(parameters)))}`
    const answer = await server.inject({
      method,
      url: method === 'GET' ? `/api${path}?${query}` : `/api${path}?uuid=test`,
      headers: { cookie, 'content-type': 'application/x-www-form-urlencoded' },
      payload: method === 'GET' ? undefined : query,
    })
    cookie = answer.cookies.map(({ name, value }) => `${name}=${value}`)[0] ?? cookie
    return answer.json()
  }
}

let ask: ReturnType<typeof visitor>

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation()
  server = await buildServer({ web: 'nowhere' })
  ask = visitor()
})

test('a request without its token is refused, and so is one that a picture, a frame or a link makes', async () => {
  const answer = await server.inject('/api/recipe/get?contentId=1001&csrfToken=wrong')
  expect(answer.json().code).not.toBe(0)
  const fields = `uuid=test&csrfToken=${encryptToken({ uuid: 'test' })}`
  const getCode = async (purpose: string) => {
    const headers = { 'sec-fetch-dest': purpose }
    return (await server.inject({ url: `/api/login/islogin?${fields}`, headers })).json().code
  }
  expect(await Promise.all(['empty', 'image', 'iframe', 'document'].map(getCode))).toEqual([0, 1, 1, 1])
})

test('a login lasts by its cookie, and a guest is told to log in', async () => {
  const guestAnswer = await ask('GET', '/bind/getBriefCommunityBind')
  expect(guestAnswer.code).toBe(10001)

  await ask('GET', '/login/wxapplogin', { code: 'wechat-001' })
  expect((await ask('GET', '/bind/getBriefCommunityBind')).data.isBindWeixin).toBe(true)
  expect((await ask('GET', '/login/islogin')).data.name).toBe('小麦的厨房')

  await ask('POST', '/login/logout')
  expect((await ask('GET', '/login/islogin')).data.clientId).toBe(0)
})

test('amounts follow the number of servings, and words stay', async () => {
  const amounts = async (quantity: number | '') => {
    const { recipe } = (await ask('GET', '/recipe/get', { contentId: 1001, quantity })).data
    return recipe.material.map(({ weight }: { weight: string }) => weight)
  }
  expect(await amounts('')).toEqual(['3个', '50g', '40g', '35g', '45g', '3滴'])
  expect(await amounts(2)).toEqual(['6个', '100g', '80g', '70g', '90g', '6滴'])
  expect(scaleAmount('1.5g', 3)).toBe('4.5g')
  expect(scaleAmount('适量', 3)).toBe('适量')
  expect(scaleAmount('12.5g', 1)).toBe('12.5g')
})

test('a page of a list begins after the rows that the app holds', async () => {
  const page = async (pageIndex: number) =>
    (await ask('GET', '/recommend/getIndexSelect', { pageIndex, pageSize: 10 })).data
  const [first, second] = [await page(0), await page(7)]
  expect(second.data.slice(0, 3)).toEqual(first.data.slice(7))
  expect(first.count).toBeGreaterThan(200)
})

test('a recipe is written, published and liked', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const contentId = (await ask('POST', '/recipe/add')).data
  const body = {
    contentId,
    title: '一杯蛋糕',
    image: '/cdn/scene.cupcake.1?750X750',
    'material[0][name]': '鸡蛋',
    'material[0][weight]': '1个',
    'step[0][text]': '拌匀',
    'step[1][text]': '微波炉转两分钟',
    quantity: 1,
  }
  expect((await ask('POST', '/recipe/publish', { contentId, title: '一杯蛋糕' })).code).toBe(1)
  expect((await ask('POST', '/recipe/publish', body)).code).toBe(0)
  const getMulbo = async () => (await ask('GET', '/account/getMyInfo')).data.client.point
  const earned = await getMulbo()
  expect((await ask('POST', '/recipe/publish', body)).code).toBe(0)
  expect(await getMulbo()).toBe(earned)

  const liked = await ask('POST', '/recipe/like', { contentId })
  expect(liked.data).toMatchObject({ likeNum: 1, visitClient: { likeNum: 1 } })
  const { recipe } = (await ask('GET', '/recipe/get', { contentId, quantity: '' })).data
  expect(recipe.step.map(({ text }: { text: string }) => text)).toEqual(['拌匀', '微波炉转两分钟'])
  expect((await ask('POST', '/recipe/like', { contentId })).data.likeNum).toBe(0)
})

test('an account is opened with a picture code and an SMS code, and entered with its password', async () => {
  const phone = { phone: '13712345678', areaCode: '+86' }
  const codes = async () => (await server.inject('/control')).json().codes
  const { pictureCodeId } = (await ask('POST', '/login/getPictureCode')).data
  expect((await ask('POST', '/login/checkPictureCode', { pictureCodeId, pictureCode: 'wrong' })).code).toBe(1)

  const pictureCode = (await codes())[pictureCodeId]
  const pictureSecurityCode = (await ask('POST', '/login/checkPictureCode', { pictureCodeId, pictureCode })).data
  await ask('POST', '/login/getIdentityCode', { ...phone, pictureSecurityCode })
  expect((await ask('POST', '/login/checkIdentityCode', { ...phone, identityCode: 'wrong' })).code).toBe(1)

  const identityCode = (await codes())[phone.phone]
  const proof = (await ask('POST', '/login/checkIdentityCode', { ...phone, identityCode })).data
  const account = { password: 'butter', securityCode: encodeURIComponent(proof) }
  const clientId = (await ask('POST', '/login/register', account)).data
  expect((await ask('GET', '/login/islogin')).data.clientId).toBe(clientId)
  expect((await ask('POST', '/login/isRegister', phone)).data).toBe(true)
  expect((await ask('POST', '/login/register', account)).msg).toBe('该手机号已注册')
  expect((await ask('GET', '/sign/getClientSign')).data).toMatchObject({ continueNum: 0, missNum: 0, taskCount: 0 })
  expect((await ask('GET', '/v2/client/get')).data.point).toBe(0)
  expect((await ask('GET', '/v2/feedback/getSelf')).data).toHaveLength(1)
  const { client } = (await ask('GET', '/search/getMoreClient', { keyword: '烘焙新' })).data.search.list
  expect(client.data).toMatchObject([{ clientId: 11 }, { clientId }])

  await ask('POST', '/login/logout')
  const logIn = (password: string) =>
    ask('POST', '/login/phoneLoginWithEncrypt', { data: encrypt(JSON.stringify({ ...phone, password })) })
  expect((await logIn('margarine')).code).toBe(1)
  expect((await logIn('butter')).data).toBe(clientId)
})

test('a social login moves to the account that binds it', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const { token, clientName } = (await ask('GET', '/v2/bind/qqAppBind', { access_token: 'qq-001' })).data
  expect(clientName).toBe('小麦的厨房')
  await ask('GET', '/bind/bindCommunity', { token })
  const { client } = (await ask('GET', '/bind/getCommunityBind')).data
  expect(client.communityBind).toHaveLength(2)

  await ask('GET', '/login/qqapplogin', { access_token: 'qq-001' })
  expect((await ask('GET', '/login/islogin')).data.clientId).toBe(client.clientId)
})

test('one path can be made to fail until everything is reset', async () => {
  await server.inject({ method: 'POST', url: '/control', payload: { path: '/api/rate/', code: 7, msg: 'no' } })
  expect(await ask('GET', '/rate/canRate')).toMatchObject({ code: 7, msg: 'no' })
  await server.inject({ method: 'POST', url: '/control', payload: { reset: true } })
  expect((await ask('GET', '/rate/canRate')).code).toBe(0)
})

test('only this machine can log in as anybody, however the address is written', async () => {
  for (const url of ['/control', '/control?x', '/%63ontrol']) {
    const stranger = { url, remoteAddress: '192.168.1.20', headers: { 'x-forwarded-for': '127.0.0.1' } }
    const { statusCode } = await server.inject({ ...stranger, method: 'POST', payload: { login: 11 } })
    expect(statusCode).toBe(403)
  }
  // A web page whose name has been pointed here.
  const { statusCode } = await server.inject({ url: '/control', headers: { host: 'a.test:4100' } })
  expect(statusCode).toBe(403)
})

test("a picture's name draws nothing but pictures", async () => {
  const { statusCode } = await server.inject('/cdn/constructor.<text%2F>')
  expect(statusCode).toBe(404)
})

test.each([
  ['bytes=0-1', 'ab', 'bytes 0-1/6'],
  ['bytes=4-', 'ef', 'bytes 4-5/6'],
  ['bytes=2-99', 'cdef', 'bytes 2-5/6'],
  ['bytes=6-', 'abcdef', undefined],
  ['bytes=0-1,4-5', 'abcdef', undefined],
])('of a film, a player that asks for %s gets "%s"', async (range, part, place) => {
  const form = new FormData()
  form.append('file', new Blob(['abcdef']), 'film.mp4')
  const { link } = (await server.inject({ method: 'POST', url: '/api/file/uploadVideo', payload: form })).json().data
  const { body, headers } = await server.inject({ url: new URL(link).pathname, headers: { range } })
  expect([body, headers['content-range']]).toEqual([part, place])
})

test('only pages of the service hear from the bundler', async () => {
  server = await buildServer({ web: 'nowhere', metro: 'http://localhost:1' })
  const isHeard = (origin: string) => {
    const socket = new PassThrough()
    const request = { url: '/hot', headers: { host: 'localhost:4100', origin } }
    server.server.emit('upgrade', request, socket, Buffer.alloc(0))
    return !socket.destroyed
  }
  expect(['http://localhost:4100', 'http://a.test'].map(isHeard)).toEqual([true, false])
})

test('one odd message in a live room ends its own connection alone', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 12 } })).json()
  const room = '/api/live/teacher?educationCourseId=8501'
  const enter = () => server.injectWS(room, { headers: { cookie: `panquo=${session}` } })
  const [odd, calm] = [await enter(), await enter()]
  odd.send('{')
  await once(odd, 'close')
  calm.send('{"heartBeat":"ping"}')
  const [answer] = await once(calm, 'message')
  expect(String(answer)).toBe('{"heartBeat":"pong"}')
  for (const socket of server.websocketServer.clients) socket.terminate()
})

test('a lesson whose teacher changes its text keeps its picture in lists', async () => {
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 14 } })).json()
  ask = visitor(`panquo=${session}`)
  for (const educationCourseId of [8503, 11_503]) {
    const record = async () => (await ask('GET', '/course/get', { educationCourseId })).data
    const { image, images } = await record()
    await ask('POST', '/course/mod', { educationCourseId, title: '可颂', image, 'images[0]': images[0] })
    expect(await record()).toMatchObject({ title: '可颂', image })
  }
})

test('neither an order nor a link alone buys a lesson; paying does, once', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const lesson = { educationCourseId: 11_503 }
  const record = async () => (await ask('GET', '/course/get', lesson)).data
  const { buyNum } = await record()
  const { prepayid } = (await ask('GET', '/course/wechatAppBuy', lesson)).data
  await ask('POST', '/beta/applyCourse', lesson)
  expect(await record()).toMatchObject({ buyNum, courseClient: { isApply: 0 } })

  const pay = () => server.inject({ method: 'POST', url: `/payment/${prepayid}` })
  await pay()
  await pay()
  expect(await record()).toMatchObject({ buyNum: buyNum + 1, courseClient: { isApply: 1 } })
  expect((await ask('GET', '/course/wechatAppBuy', lesson)).code).toBe(1)
})

test('no way into a lesson leads past its password', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const lesson = { educationCourseId: 8509 }
  await ask('POST', '/course/apply', lesson)
  await ask('POST', '/course/coinBuy', lesson)
  await ask('POST', '/beta/applyCourse', lesson)
  await ask('GET', '/Education/FreeApply', lesson)
  await ask('GET', '/v2/education/getStartClass', lesson)
  for (const app of ['wechat', 'alipay']) expect((await ask('GET', `/course/${app}AppBuy`, lesson)).code).toBe(1)

  const isApply = async () => (await ask('GET', '/course/get', lesson)).data.courseClient.isApply
  expect(await isApply()).toBe(0)
  await ask('POST', '/course/apply', { ...lesson, code: 'Basque' })
  expect(await isApply()).toBe(1)
})

test('only students of a course rate it, ask its teacher and read its material', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const use = async () => {
    const course = { educationCourseId: 8512 }
    const { data } = await ask('GET', '/v2/education/getStartClass', course)
    const rating = await ask('POST', '/education/setCourseScore', { ...course, scoreGrade: 5 })
    const question = await ask('POST', '/education/addFaq', { ...course, questionText: '要预热多久？' })
    return [data.recipeCourseware.length > 0, rating.code === 0, question.code === 0]
  }
  expect(await use()).toEqual([false, false, false])
  const { prepayid } = (await ask('GET', '/course/wechatAppBuy', { educationCourseId: 8512 })).data
  await server.inject({ method: 'POST', url: `/payment/${prepayid}` })
  expect(await use()).toEqual([true, true, true])
})

test('a series is one purchase, and what comes next is one of its lessons', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const { prepayid } = (await ask('GET', '/course/wechatAppBuy', { educationCourseId: 11_508 })).data
  await server.inject({ method: 'POST', url: `/payment/${prepayid}` })
  const { data: orders } = (await ask('GET', '/live/getOrder')).data
  expect(orders.map(({ course }: { course: { title: string } }) => course.title)).toEqual(['跟着月份烤：十二堂直播课'])
  expect((await ask('GET', '/live/getMyInfo')).data.course.title).toBe('三月：樱花和果子')
})

test('who owns a series owns what is added to it later, until its teacher deletes that again', async () => {
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 14 } })).json()
  const teacher = visitor(`panquo=${session}`)
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const series = { educationCourseId: 11_508 }
  const { prepayid } = (await ask('GET', '/course/wechatAppBuy', series)).data
  await server.inject({ method: 'POST', url: `/payment/${prepayid}` })

  const { data: educationCourseId } = await teacher('POST', '/course/addCourse', {
    title: '法棍',
    price: 20,
    ...series,
  })
  const lesson = () => ask('GET', '/course/get', { educationCourseId })
  expect((await lesson()).data.courseClient.isApply).toBe(1)
  expect((await teacher('POST', '/course/del', { educationCourseId })).code).toBe(0)
  expect((await lesson()).code).toBe(1)
})

test('who owns a lesson of a live series pays for the others alone, and finds what was paid, whatever it costs now', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const record = async () => (await ask('GET', '/course/get', { educationCourseId: 11_508 })).data
  const { price } = await record()
  const buy = async (educationCourseId: number) => {
    const { prepayid } = (await ask('GET', '/course/wechatAppBuy', { educationCourseId })).data
    await server.inject({ method: 'POST', url: `/payment/${prepayid}` })
  }
  await buy(11_509)
  expect(await record()).toMatchObject({ price: price - 25, originPrice: price })
  await buy(11_508)
  for (const courseId of [11_508, 11_509]) {
    await server.inject({ method: 'POST', url: '/control', payload: { courseId, price: 500 } })
  }
  const { data: orders } = (await ask('GET', '/live/getOrder')).data
  const paid = orders.map(({ course }: { course: { price: number } }) => course.price)
  expect(new Set(paid)).toEqual(new Set([25, price - 25]))
})

test('a lesson that its teacher has forgotten to end is not the next one for ever', async () => {
  const logIn = async (login: number) =>
    visitor(`panquo=${(await server.inject({ method: 'POST', url: '/control', payload: { login } })).json().session}`)
  const [teacher, student] = [await logIn(14), await logIn(11)]
  const { data: educationCourseId } = await teacher('POST', '/course/addCourse', { title: '法棍' })
  await student('POST', '/course/apply', { educationCourseId })
  const getNext = async (beginTime: string) => {
    await teacher('POST', '/course/mod', { educationCourseId, title: '法棍', beginTime })
    return (await student('GET', '/live/getMyInfo')).data.course
  }
  expect(await getNext(hoursAgo(1))).toMatchObject({ title: '法棍', state: 2 })
  expect(await getNext(hoursAgo(30))).toEqual({ image: '' })
})

test('a lesson begins at its time, also at a later one, and ends when its teacher says so', async () => {
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 14 } })).json()
  ask = visitor(`panquo=${session}`)
  const lesson = { title: '法棍', beginTime: hoursAgo(-1) }
  const { data: educationCourseId } = await ask('POST', '/course/addCourse', lesson)
  const state = async () => (await ask('GET', '/course/get', { educationCourseId })).data.state
  const moveTo = (beginTime: string) => ask('POST', '/course/mod', { ...lesson, educationCourseId, beginTime })
  expect(await state()).toBe(1)
  await moveTo(hoursAgo(0))
  expect(await state()).toBe(2)
  await moveTo(hoursAgo(-1))
  expect(await state()).toBe(1)
  await ask('POST', '/course/finish', { educationCourseId })
  expect(await state()).toBe(3)
})

test('only who runs a room deletes its materials', async () => {
  const lesson = { educationCourseId: 8503 }
  const { clientId } = (await ask('GET', '/course/get', lesson)).data
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: clientId } })).json()
  const teacher = visitor(`panquo=${session}`)
  const materials = async () => (await teacher('GET', '/course/getAllMaterial', lesson)).data
  const { count, data } = await materials()
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  expect((await ask('POST', '/course/delMaterial', data[0])).code).toBe(1)
  expect((await materials()).count).toBe(count)
  await teacher('POST', '/course/delMaterial', data[0])
  expect((await materials()).count).toBe(count - 1)
})

test('only what was entered is in a contest, until it is deleted', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const activity = { contentId: 9902, listMode: 'createTime' }
  const newest = async () => (await ask('GET', '/activity/getComponent', activity)).data.activity.component.data[0]
  const dish = { introduce: '姜饼屋', 'image[0]': '/cdn/scene.cookie.1?750X750' }
  const { data: contentId } = await ask('POST', '/dish/add', dish)
  expect((await newest()).contentId).not.toBe(contentId)
  await ask('POST', '/activity/join', { activityContentId: 9902, joinContentId: contentId })
  expect((await newest()).contentId).toBe(contentId)
  await ask('POST', '/dish/del', { contentId })
  expect((await newest()).contentId).not.toBe(contentId)
})

test('a recipe that goes into an old list is news to its author, and the list a favourite of who collects it', async () => {
  const logIn = async (login: number) =>
    visitor(`panquo=${(await server.inject({ method: 'POST', url: '/control', payload: { login } })).json().session}`)
  const [beginner, author] = [await logIn(11), await logIn(12)]
  const { data: recipes } = (await author('GET', '/client/getRecipe', { clientId: 12 })).data.cookClient.recipe
  const { contentId, coverImage } = recipes.at(-1)
  const [{ contentId: collectionContentId }] = (await beginner('GET', '/collection/getMenu')).data.data
  await beginner('POST', '/collection/addMenuComponent', { collectionContentId, contentId })
  const { data: news } = (await author('GET', '/remind/getShowRemindLikeAndCollectInfo')).data
  expect(news[0]).toMatchObject({ sendClientId: 11, contentId })

  await author('POST', '/collection/collect', { contentId: collectionContentId })
  const { cookClient } = (await author('GET', '/client/getCollectCollection', { clientId: 12 })).data
  expect(cookClient.collectCollection.data[0]).toMatchObject({ contentId: collectionContentId, coverImage })
})

test('what the cards of a tribe tell is on the pages that they open', async () => {
  const [review] = (await ask('GET', '/tribe/getTest', { tribeId: 1 })).data.data
  expect((await ask('GET', '/article/get', review)).data.article.title).toBe(review.title)
  const dishes = (await ask('GET', '/tribe/getDish', { tribeId: 1 })).data.data
  for (const { contentId, commentNum } of dishes) {
    expect((await ask('GET', '/comment/getFloor', { contentId })).data.count).toBe(commentNum)
  }
})

test('a dish that was posted stands first among the new ones until it is deleted', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const homework = { educationCourseId: 8501, introduce: '交作业', 'image[0]': '/cdn/scene.cookie.1?750X750' }
  const { contentId } = (await ask('POST', '/dish/addCourseContent', homework)).data
  const newest = async () => (await ask('GET', '/dish/getNewCourseDish')).data[0]
  expect(await newest()).toMatchObject({ contentId, introduce: '交作业', educationCourseId: 8501 })
  await ask('POST', '/dish/del', { contentId })
  expect((await newest()).contentId).not.toBe(contentId)
})

test('nobody answers a comment on what has been deleted', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const { data: contentId } = await ask('POST', '/dish/add', { introduce: '姜饼屋' })
  await ask('POST', '/comment/writeComment', { contentId, text: '还有一张' })
  const [comment] = (await ask('GET', '/comment/getFloor', { contentId })).data.data
  const answer = () => ask('POST', '/comment/writeComment', { contentId: comment.contentId, text: '等你' })
  expect((await answer()).code).toBe(0)
  await ask('POST', '/dish/del', { contentId })
  expect((await answer()).code).toBe(1)
})

test('a course or a lesson that was opened stands first in the history', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-002' })
  await ask('GET', '/course/get', { educationCourseId: 11_503 })
  await ask('GET', '/education/getCourse', { educationCourseId: 8512 })
  const { data: rows } = await ask('GET', '/education/getCourseHistory')
  const ids = rows.map(({ course }: { course: { educationCourseId: number } }) => course.educationCourseId)
  expect(ids).toEqual([8512, 11_503])
})

test('the search in favourites finds what their tab of articles lists, videos of the guide too', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-001' })
  const listed = (await ask('GET', '/client/getCollectArticleAndCourse', { pageSize: 50 })).data
  const guide = listed.find(({ courseId }: { courseId?: number }) => courseId)
  const { list } = (await ask('GET', '/client/searchCollectArticle', { keyword: guide.title })).data
  expect(list.article.data).toMatchObject([{ contentId: guide.contentId }])
})

test('who logs in on the way to an invitation becomes an assistant', async () => {
  const logIn = async (login: number) =>
    `panquo=${(await server.inject({ method: 'POST', url: '/control', payload: { login } })).json().session}`
  const lesson = { educationCourseId: 8503 }
  const { clientId } = (await ask('GET', '/course/get', lesson)).data
  const { data: token } = await visitor(await logIn(clientId))('GET', '/live/inviteGuest', lesson)

  const url = `/live/lesson/8503?inviteToken=${token}`
  expect((await server.inject({ url, headers: { 'sec-fetch-dest': 'image' } })).cookies).toEqual([])
  const [{ name, value }] = (await server.inject(url)).cookies
  const guest = visitor(`${await logIn(11)}; ${name}=${value}`)
  expect((await guest('GET', '/course/get', lesson)).data.courseClient.isAdmin).toBe(true)
})

test('a blocked member can only appeal', async () => {
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: 24 } })).json()
  ask = visitor(`panquo=${session}`)
  expect((await ask('GET', '/recipe/get', { contentId: 1001 })).code).toBe(10002)
  expect((await ask('GET', '/notice/get', { noticeId: 10035 })).code).toBe(0)
  expect((await ask('POST', '/login/logout')).code).toBe(0)
  expect((await ask('GET', '/recipe/get', { contentId: 1001 })).code).toBe(0)
})

test('a login outlasts a restart in development', async () => {
  const logins = join(mkdtempSync(join(tmpdir(), 'panquo-')), 'logins.json')
  const restart = async () => {
    server = await buildServer({ web: 'nowhere', logins })
  }
  await restart()
  await ask('GET', '/login/wxapplogin', { code: 'wechat-001' })
  await restart()
  expect((await ask('GET', '/login/islogin')).data.name).toBe('小麦的厨房')
  await ask('POST', '/login/logout')
  await restart()
  expect((await ask('GET', '/login/islogin')).data.clientId).toBe(0)
})

test('who has signed in today can do so tomorrow; a day without breaks the row', async () => {
  await ask('GET', '/login/wxapplogin', { code: 'wechat-001' })
  const start = Date.now()
  const clock = jest.spyOn(Date, 'now')
  const signOn = async (day: number) => {
    clock.mockReturnValue(start + day * 24 * 60 * 60 * 1000)
    const { code } = await ask('GET', '/sign/sign')
    const { continueNum, missNum } = (await ask('GET', '/sign/getClientSign')).data
    return { code, continueNum, missNum }
  }
  expect(await signOn(0)).toEqual({ code: 0, continueNum: 4, missNum: 2 })
  expect(await signOn(0)).toEqual({ code: 1, continueNum: 4, missNum: 2 })
  expect(await signOn(1)).toEqual({ code: 0, continueNum: 5, missNum: 2 })
  expect(await signOn(3)).toEqual({ code: 0, continueNum: 1, missNum: 3 })
  clock.mockRestore()
})
