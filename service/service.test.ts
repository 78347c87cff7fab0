import { createCipheriv } from 'node:crypto'
import { once } from 'node:events'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { PassThrough } from 'node:stream'
import sharp from 'sharp'
import { SAMPLE_LOGIN_IV, SAMPLE_LOGIN_KEY } from '@/platform/loginKeys'
import { createSampleToken } from '@/platform/sampleToken'
import { parseFields } from './fields'
import { buildServer } from './server'
import { formatHoursAgo } from './shared/time'

function encrypt(text: string) {
  const cipher = createCipheriv('aes-128-cbc', SAMPLE_LOGIN_KEY, SAMPLE_LOGIN_IV)
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
}

let server: Awaited<ReturnType<typeof buildServer>>

/** Returns a function that sends requests as the app does: with `uuid`, a valid `csrfToken` and the session cookie. */
function createRequestSender(cookie = '') {
  return async (method: 'GET' | 'POST', path: string, fields: Record<string, string | number> = {}) => {
    const parameters = new URLSearchParams({ uuid: 'test', ...fields } as Record<string, string>)
    const query = `${parameters}&csrfToken=${createSampleToken(parseFields(String(parameters)))}`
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

let sendRequest: ReturnType<typeof createRequestSender>

/** Logs a member in. Resolves to a function that sends requests as this member. */
async function logIn(clientId: number) {
  const { session } = (await server.inject({ method: 'POST', url: '/control', payload: { login: clientId } })).json()
  return createRequestSender(`panquo=${session}`)
}

/** Buys a course with WeChat Pay. */
async function buy(educationCourseId: number) {
  const { prepayid } = (await sendRequest('GET', '/course/wechatAppBuy', { educationCourseId })).data
  await server.inject({ method: 'POST', url: `/payment/${prepayid}` })
}

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation()
  server = await buildServer({ webFolder: 'nowhere' })
  sendRequest = createRequestSender()
})

test('rejects requests without a valid token, and requests sent by images, frames and links', async () => {
  const answer = await server.inject('/api/recipe/get?contentId=1001&csrfToken=wrong')
  expect(answer.json().code).not.toBe(0)
  const fields = `uuid=test&csrfToken=${createSampleToken({ uuid: 'test' })}`
  const getCode = async (purpose: string) => {
    const headers = { 'sec-fetch-dest': purpose }
    return (await server.inject({ url: `/api/login/islogin?${fields}`, headers })).json().code
  }
  expect(await Promise.all(['empty', 'image', 'iframe', 'document'].map(getCode))).toEqual([0, 1, 1, 1])
})

test('keeps users logged in by cookie, and asks guests to log in', async () => {
  const guestAnswer = await sendRequest('GET', '/bind/getBriefCommunityBind')
  expect(guestAnswer.code).toBe(10001)

  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-001' })
  expect((await sendRequest('GET', '/bind/getBriefCommunityBind')).data.isBindWeixin).toBe(true)
  expect((await sendRequest('GET', '/login/islogin')).data.name).toBe('小麦的厨房')

  await sendRequest('POST', '/login/logout')
  expect((await sendRequest('GET', '/login/islogin')).data.clientId).toBe(0)
})

test('scales ingredient amounts to the number of servings', async () => {
  const amounts = async (quantity: number | '') => {
    const { recipe } = (await sendRequest('GET', '/recipe/get', { contentId: 1001, quantity })).data
    return recipe.material.map(({ weight }: { weight: string }) => weight)
  }
  expect(await amounts('')).toEqual(['3个', '50g', '40g', '35g', '45g', '3滴'])
  expect(await amounts(2)).toEqual(['6个', '100g', '80g', '70g', '90g', '6滴'])
})

test('a page of a list starts after the rows that the app has already loaded', async () => {
  const page = async (pageIndex: number) =>
    (await sendRequest('GET', '/recommend/getIndexSelect', { pageIndex, pageSize: 10 })).data
  const [first, second] = [await page(0), await page(7)]
  expect(second.data.slice(0, 3)).toEqual(first.data.slice(7))
  expect(first.count).toBeGreaterThan(200)
})

test('a recipe can be created, published and liked, and earns points only once', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const contentId = (await sendRequest('POST', '/recipe/add')).data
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
  expect((await sendRequest('POST', '/recipe/publish', { contentId, title: '一杯蛋糕' })).code).toBe(1)
  expect((await sendRequest('POST', '/recipe/publish', body)).code).toBe(0)
  const getMulbo = async () => (await sendRequest('GET', '/account/getMyInfo')).data.client.point
  const earned = await getMulbo()
  expect((await sendRequest('POST', '/recipe/publish', body)).code).toBe(0)
  expect(await getMulbo()).toBe(earned)

  const liked = await sendRequest('POST', '/recipe/like', { contentId })
  expect(liked.data).toMatchObject({ likeNum: 1, visitClient: { likeNum: 1 } })
  const { recipe } = (await sendRequest('GET', '/recipe/get', { contentId, quantity: '' })).data
  expect(recipe.step.map(({ text }: { text: string }) => text)).toEqual(['拌匀', '微波炉转两分钟'])
  expect((await sendRequest('POST', '/recipe/like', { contentId })).data.likeNum).toBe(0)
})

test('registers an account with a captcha and an SMS code, then logs in with its password', async () => {
  const phone = { phone: '13712345678', areaCode: '+86' }
  const codes = async () => (await server.inject('/control')).json().codes
  const { pictureCodeId } = (await sendRequest('POST', '/login/getPictureCode')).data
  expect((await sendRequest('POST', '/login/checkPictureCode', { pictureCodeId, pictureCode: 'wrong' })).code).toBe(1)

  const pictureCode = (await codes())[pictureCodeId]
  const pictureSecurityCode = (await sendRequest('POST', '/login/checkPictureCode', { pictureCodeId, pictureCode }))
    .data
  await sendRequest('POST', '/login/getIdentityCode', { ...phone, pictureSecurityCode })
  expect((await sendRequest('POST', '/login/checkIdentityCode', { ...phone, identityCode: 'wrong' })).code).toBe(1)

  const identityCode = (await codes())[phone.phone]
  const proof = (await sendRequest('POST', '/login/checkIdentityCode', { ...phone, identityCode })).data
  const account = { password: 'butter', securityCode: encodeURIComponent(proof) }
  const clientId = (await sendRequest('POST', '/login/register', account)).data
  expect((await sendRequest('GET', '/login/islogin')).data.clientId).toBe(clientId)
  expect((await sendRequest('POST', '/login/isRegister', phone)).data).toBe(true)
  expect((await sendRequest('POST', '/login/register', account)).msg).toBe('该手机号已注册')
  expect((await sendRequest('GET', '/sign/getClientSign')).data).toMatchObject({
    continueNum: 0,
    missNum: 0,
    taskCount: 0,
  })
  expect((await sendRequest('GET', '/v2/client/get')).data.point).toBe(0)
  expect((await sendRequest('GET', '/v2/feedback/getSelf')).data).toHaveLength(1)
  const { client } = (await sendRequest('GET', '/search/getMoreClient', { keyword: '烘焙新' })).data.search.list
  expect(client.data).toMatchObject([{ clientId: 11 }, { clientId }])

  await sendRequest('POST', '/login/logout')
  const logIn = (password: string) =>
    sendRequest('POST', '/login/phoneLoginWithEncrypt', { data: encrypt(JSON.stringify({ ...phone, password })) })
  expect((await logIn('margarine')).code).toBe(1)
  expect((await logIn('butter')).data).toBe(clientId)
})

test('binding a social login removes it from the account that used it before', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const { token, clientName } = (await sendRequest('GET', '/v2/bind/qqAppBind', { access_token: 'qq-001' })).data
  expect(clientName).toBe('小麦的厨房')
  await sendRequest('GET', '/bind/bindCommunity', { token })
  const { client } = (await sendRequest('GET', '/bind/getCommunityBind')).data
  expect(client.communityBind).toHaveLength(2)

  await sendRequest('GET', '/login/qqapplogin', { access_token: 'qq-001' })
  expect((await sendRequest('GET', '/login/islogin')).data.clientId).toBe(client.clientId)
})

test('/control can make requests to a path fail until it is reset', async () => {
  await server.inject({ method: 'POST', url: '/control', payload: { path: '/api/rate/', code: 7, msg: 'no' } })
  expect(await sendRequest('GET', '/rate/canRate')).toMatchObject({ code: 7, msg: 'no' })
  await server.inject({ method: 'POST', url: '/control', payload: { reset: true } })
  expect((await sendRequest('GET', '/rate/canRate')).code).toBe(0)
})

test('/control rejects other machines, however the URL is escaped', async () => {
  for (const url of ['/control', '/control?x', '/%63ontrol']) {
    const stranger = { url, remoteAddress: '192.168.1.20', headers: { 'x-forwarded-for': '127.0.0.1' } }
    const { statusCode } = await server.inject({ ...stranger, method: 'POST', payload: { login: 11 } })
    expect(statusCode).toBe(403)
  }
  // A malicious website can let its own domain point to this machine.
  const { statusCode } = await server.inject({ url: '/control', headers: { host: 'a.test:4100' } })
  expect(statusCode).toBe(403)
})

test('responds with 404 to a picture name such as "constructor"', async () => {
  const { statusCode } = await server.inject('/cdn/constructor.<text%2F>')
  expect(statusCode).toBe(404)
})

test('the URL of an uploaded photo contains its size as the app shows it', async () => {
  // Phones store the pixels of an upright photo sideways, with a tag that says how to turn them.
  const pixels = sharp({ create: { width: 40, height: 30, channels: 3, background: 'red' } })
  const photo = await pixels.withMetadata({ orientation: 6 }).jpeg().toBuffer()
  const form = new FormData()
  form.append('data', new Blob([new Uint8Array(photo)]), 'photo.jpg')
  const answer = await server.inject({ method: 'POST', url: '/api/file/uploadImage', payload: form })
  expect(answer.json().data).toMatch(/\?30X40$/)
})

test.each([
  ['bytes=0-1', 'ab', 'bytes 0-1/6'],
  ['bytes=4-', 'ef', 'bytes 4-5/6'],
  ['bytes=2-99', 'cdef', 'bytes 2-5/6'],
  ['bytes=6-', 'abcdef', undefined],
  ['bytes=0-1,4-5', 'abcdef', undefined],
])('a video request for the range "%s" gets "%s"', async (range, part, place) => {
  const form = new FormData()
  form.append('file', new Blob(['abcdef']), 'film.mp4')
  const { link } = (await server.inject({ method: 'POST', url: '/api/file/uploadVideo', payload: form })).json().data
  const { body, headers } = await server.inject({ url: new URL(link).pathname, headers: { range } })
  expect([body, headers['content-range']]).toEqual([part, place])
})

test('forwards websockets to the bundler only for pages of the same origin', async () => {
  server = await buildServer({ webFolder: 'nowhere', metroUrl: 'http://localhost:1' })
  const isHeard = (origin: string) => {
    const socket = new PassThrough()
    const request = { url: '/hot', headers: { host: 'localhost:4100', origin } }
    server.server.emit('upgrade', request, socket, Buffer.alloc(0))
    return !socket.destroyed
  }
  expect(['http://localhost:4100', 'http://a.test'].map(isHeard)).toEqual([true, false])
})

test('an invalid message in a live room closes only the connection that sent it', async () => {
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

test('a lesson keeps its picture when the teacher edits its title', async () => {
  sendRequest = await logIn(14)
  for (const educationCourseId of [8503, 11_503]) {
    const record = async () => (await sendRequest('GET', '/course/get', { educationCourseId })).data
    const { image, images } = await record()
    await sendRequest('POST', '/course/mod', { educationCourseId, title: '可颂', image, 'images[0]': images[0] })
    expect(await record()).toMatchObject({ title: '可颂', image })
  }
})

test('users own a lesson only after paying for it, and a second payment confirmation has no effect', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const lesson = { educationCourseId: 11_503 }
  const record = async () => (await sendRequest('GET', '/course/get', lesson)).data
  const { buyNum } = await record()
  const { prepayid } = (await sendRequest('GET', '/course/wechatAppBuy', lesson)).data
  await sendRequest('POST', '/beta/applyCourse', lesson)
  expect(await record()).toMatchObject({ buyNum, courseClient: { isApply: 0 } })

  const pay = () => server.inject({ method: 'POST', url: `/payment/${prepayid}` })
  await pay()
  await pay()
  expect(await record()).toMatchObject({ buyNum: buyNum + 1, courseClient: { isApply: 1 } })
  expect((await sendRequest('GET', '/course/wechatAppBuy', lesson)).code).toBe(1)
})

test('no request enrolls a user in a password-protected lesson without the password', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const lesson = { educationCourseId: 8509 }
  await sendRequest('POST', '/course/apply', lesson)
  await sendRequest('POST', '/course/coinBuy', lesson)
  await sendRequest('POST', '/beta/applyCourse', lesson)
  await sendRequest('GET', '/Education/FreeApply', lesson)
  await sendRequest('GET', '/v2/education/getStartClass', lesson)
  for (const app of ['wechat', 'alipay'])
    expect((await sendRequest('GET', `/course/${app}AppBuy`, lesson)).code).toBe(1)

  const isApply = async () => (await sendRequest('GET', '/course/get', lesson)).data.courseClient.isApply
  expect(await isApply()).toBe(0)
  await sendRequest('POST', '/course/apply', { ...lesson, code: 'Basque' })
  expect(await isApply()).toBe(1)
})

test('only students of a course can rate it, ask questions and see its materials', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const use = async () => {
    const course = { educationCourseId: 8512 }
    const { data } = await sendRequest('GET', '/v2/education/getStartClass', course)
    const rating = await sendRequest('POST', '/education/setCourseScore', { ...course, scoreGrade: 5 })
    const question = await sendRequest('POST', '/education/addFaq', { ...course, questionText: '要预热多久？' })
    return [data.recipeCourseware.length > 0, rating.code === 0, question.code === 0]
  }
  expect(await use()).toEqual([false, false, false])
  await buy(8512)
  expect(await use()).toEqual([true, true, true])
})

test('a series is listed as one order, found by words of its title, and its next lesson is the upcoming lesson', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  await buy(11_508)
  const { data: orders } = (await sendRequest('GET', '/live/getOrder')).data
  expect(orders.map(({ course }: { course: { title: string } }) => course.title)).toEqual(['每月一烤：十二堂直播课'])
  expect((await sendRequest('GET', '/live/getMyInfo')).data.course.title).toBe('第三课：花朵和果子')
  const { search } = (await sendRequest('GET', '/search/getMoreCourseClient', { keyword: '直播课 每月 ' })).data
  expect(search.list.course.count).toBe(1)
})

test('owners of a series also own lessons that are added later, which the teacher can still delete', async () => {
  const teacher = await logIn(14)
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const series = { educationCourseId: 11_508 }
  await buy(11_508)

  const { data: educationCourseId } = await teacher('POST', '/course/addCourse', {
    title: '法棍',
    price: 20,
    ...series,
  })
  const lesson = () => sendRequest('GET', '/course/get', { educationCourseId })
  expect((await lesson()).data.courseClient.isApply).toBe(1)
  expect((await teacher('POST', '/course/del', { educationCourseId })).code).toBe(0)
  expect((await lesson()).code).toBe(1)
})

test('a series costs less if the user owns one of its lessons, and orders show the price that was paid', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const record = async () => (await sendRequest('GET', '/course/get', { educationCourseId: 11_508 })).data
  const { price } = await record()
  await buy(11_509)
  expect(await record()).toMatchObject({ price: price - 25, originPrice: price })
  await buy(11_508)
  for (const courseId of [11_508, 11_509]) {
    await server.inject({ method: 'POST', url: '/control', payload: { courseId, price: 500 } })
  }
  const { data: orders } = (await sendRequest('GET', '/live/getOrder')).data
  const paid = orders.map(({ course }: { course: { price: number } }) => course.price)
  expect(new Set(paid)).toEqual(new Set([25, price - 25]))
})

test('a lesson that the teacher forgot to end is no longer the upcoming lesson on the next day', async () => {
  const [teacher, student] = [await logIn(14), await logIn(11)]
  const { data: educationCourseId } = await teacher('POST', '/course/addCourse', { title: '法棍' })
  await student('POST', '/course/apply', { educationCourseId })
  const getNext = async (beginTime: string) => {
    await teacher('POST', '/course/mod', { educationCourseId, title: '法棍', beginTime })
    return (await student('GET', '/live/getMyInfo')).data.course
  }
  expect(await getNext(formatHoursAgo(1))).toMatchObject({ title: '法棍', state: 2 })
  expect(await getNext(formatHoursAgo(30))).toEqual({ image: '' })
})

test('a lesson starts at its start time, even if that changes, and ends when the teacher ends it', async () => {
  sendRequest = await logIn(14)
  const lesson = { title: '法棍', beginTime: formatHoursAgo(-1) }
  const { data: educationCourseId } = await sendRequest('POST', '/course/addCourse', lesson)
  const state = async () => (await sendRequest('GET', '/course/get', { educationCourseId })).data.state
  const moveTo = (beginTime: string) => sendRequest('POST', '/course/mod', { ...lesson, educationCourseId, beginTime })
  expect(await state()).toBe(1)
  await moveTo(formatHoursAgo(0))
  expect(await state()).toBe(2)
  await moveTo(formatHoursAgo(-1))
  expect(await state()).toBe(1)
  await sendRequest('POST', '/course/finish', { educationCourseId })
  expect(await state()).toBe(3)
})

test('only teachers and assistants can delete the materials of a live room', async () => {
  const lesson = { educationCourseId: 8503 }
  const { clientId } = (await sendRequest('GET', '/course/get', lesson)).data
  const teacher = await logIn(clientId)
  const materials = async () => (await teacher('GET', '/course/getAllMaterial', lesson)).data
  const { count, data } = await materials()
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  expect((await sendRequest('POST', '/course/delMaterial', data[0])).code).toBe(1)
  expect((await materials()).count).toBe(count)
  await teacher('POST', '/course/delMaterial', data[0])
  expect((await materials()).count).toBe(count - 1)
})

test('a dish is in a contest only after joining it, and until it is deleted', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const activity = { contentId: 9902, listMode: 'createTime' }
  const newest = async () =>
    (await sendRequest('GET', '/activity/getComponent', activity)).data.activity.component.data[0]
  const dish = { introduce: '姜饼屋', 'image[0]': '/cdn/scene.cookie.1?750X750' }
  const { data: contentId } = await sendRequest('POST', '/dish/add', dish)
  expect((await newest()).contentId).not.toBe(contentId)
  await sendRequest('POST', '/activity/join', { activityContentId: 9902, joinContentId: contentId })
  expect((await newest()).contentId).toBe(contentId)
  await sendRequest('POST', '/dish/del', { contentId })
  expect((await newest()).contentId).not.toBe(contentId)
})

test.each([
  ['one vote for each user', 9904, '每位用户只能投给一个作品哦', '每位用户只能投给一个作品哦'],
  ['one vote for each entry', 9932, '今天已经投过票了', ''],
])('a contest with %s refuses further ones', async (_rule, contentId, same, other) => {
  const member = await logIn(11)
  const { component } = (await member('GET', '/activity/getComponent', { contentId })).data.activity
  const vote = async (index: number) => {
    const { contentActivityComponentId } = component.data[index]
    return (await member('POST', '/activity/normalVote', { contentActivityComponentId })).msg
  }
  expect([await vote(0), await vote(0), await vote(1)]).toEqual(['', same, other])
})

test('adding a recipe to a recipe list notifies its author, and collected lists are in the favorites', async () => {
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

test('the cards of a tribe show the same title and comment count as the pages that they open', async () => {
  const [review] = (await sendRequest('GET', '/tribe/getTest', { tribeId: 1 })).data.data
  expect((await sendRequest('GET', '/article/get', review)).data.article.title).toBe(review.title)
  const dishes = (await sendRequest('GET', '/tribe/getDish', { tribeId: 1 })).data.data
  for (const { contentId, commentNum } of dishes) {
    expect((await sendRequest('GET', '/comment/getFloor', { contentId })).data.count).toBe(commentNum)
  }
})

test('new homework comes first among the homework of all courses until it is deleted', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const homework = { educationCourseId: 8501, introduce: '交作业', 'image[0]': '/cdn/scene.cookie.1?750X750' }
  const { contentId } = (await sendRequest('POST', '/dish/addCourseContent', homework)).data
  const newest = async () => (await sendRequest('GET', '/dish/getNewCourseDish')).data[0]
  expect(await newest()).toMatchObject({ contentId, introduce: '交作业', educationCourseId: 8501 })
  await sendRequest('POST', '/dish/del', { contentId })
  expect((await newest()).contentId).not.toBe(contentId)
})

test('rejects replies to comments on deleted content', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  const { data: contentId } = await sendRequest('POST', '/dish/add', { introduce: '姜饼屋' })
  await sendRequest('POST', '/comment/writeComment', { contentId, text: '还有一张' })
  const [comment] = (await sendRequest('GET', '/comment/getFloor', { contentId })).data.data
  const answer = () => sendRequest('POST', '/comment/writeComment', { contentId: comment.contentId, text: '等你' })
  expect((await answer()).code).toBe(0)
  await sendRequest('POST', '/dish/del', { contentId })
  expect((await answer()).code).toBe(1)
})

test('a course or lesson that the user opens comes first in the history', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-002' })
  await sendRequest('GET', '/course/get', { educationCourseId: 11_503 })
  await sendRequest('GET', '/education/getCourse', { educationCourseId: 8512 })
  const { data: rows } = await sendRequest('GET', '/education/getCourseHistory')
  const ids = rows.map(({ course }: { course: { educationCourseId: number } }) => course.educationCourseId)
  expect(ids).toEqual([8512, 11_503])
})

test('a search for favorite articles also finds videos of the beginner guide', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-001' })
  const listed = (await sendRequest('GET', '/client/getCollectArticleAndCourse', { pageSize: 50 })).data
  const guide = listed.find(({ courseId }: { courseId?: number }) => courseId)
  const { list } = (await sendRequest('GET', '/client/searchCollectArticle', { keyword: guide.title })).data
  expect(list.article.data).toMatchObject([{ contentId: guide.contentId }])
})

test('guests who open an invitation link become assistants when they log in', async () => {
  const logIn = async (login: number) =>
    `panquo=${(await server.inject({ method: 'POST', url: '/control', payload: { login } })).json().session}`
  const lesson = { educationCourseId: 8503 }
  const { clientId } = (await sendRequest('GET', '/course/get', lesson)).data
  const { data: token } = await createRequestSender(await logIn(clientId))('GET', '/live/inviteGuest', lesson)

  const url = `/live/lesson/8503?inviteToken=${token}`
  expect((await server.inject({ url, headers: { 'sec-fetch-dest': 'image' } })).cookies).toEqual([])
  const [{ name, value }] = (await server.inject(url)).cookies
  const guest = createRequestSender(`${await logIn(11)}; ${name}=${value}`)
  expect((await guest('GET', '/course/get', lesson)).data.courseClient.isAdmin).toBe(true)
})

test('blocked members can only appeal and log out', async () => {
  sendRequest = await logIn(24)
  expect((await sendRequest('GET', '/recipe/get', { contentId: 1001 })).code).toBe(10002)
  expect((await sendRequest('GET', '/notice/get', { noticeId: 10035 })).code).toBe(0)
  expect((await sendRequest('POST', '/login/logout')).code).toBe(0)
  expect((await sendRequest('GET', '/recipe/get', { contentId: 1001 })).code).toBe(0)
})

test('users stay logged in when the sample service restarts in development', async () => {
  const logins = join(mkdtempSync(join(tmpdir(), 'panquo-')), 'logins.json')
  const restart = async () => {
    server = await buildServer({ webFolder: 'nowhere', sessionFile: logins })
  }
  await restart()
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-001' })
  await restart()
  expect((await sendRequest('GET', '/login/islogin')).data.name).toBe('小麦的厨房')
  await sendRequest('POST', '/login/logout')
  await restart()
  expect((await sendRequest('GET', '/login/islogin')).data.clientId).toBe(0)
})

test('members can check in once a day, and a missed day resets the number of consecutive days', async () => {
  await sendRequest('GET', '/login/wxapplogin', { code: 'wechat-001' })
  const start = Date.now()
  const clock = jest.spyOn(Date, 'now')
  const signOn = async (day: number) => {
    clock.mockReturnValue(start + day * 24 * 60 * 60 * 1000)
    const { code } = await sendRequest('GET', '/sign/sign')
    const { continueNum, missNum } = (await sendRequest('GET', '/sign/getClientSign')).data
    return { code, continueNum, missNum }
  }
  expect(await signOn(0)).toEqual({ code: 0, continueNum: 7, missNum: 2 })
  expect(await signOn(0)).toEqual({ code: 1, continueNum: 7, missNum: 2 })
  expect(await signOn(1)).toEqual({ code: 0, continueNum: 8, missNum: 2 })
  expect(await signOn(3)).toEqual({ code: 0, continueNum: 1, missNum: 3 })
  clock.mockRestore()
})
