import type { BrowserContext, Page, Route } from '@playwright/test'
import { devPageTest, expect, test } from './fixtures'
import { expireSession, logIn, logInByPhone, pushScreen } from './pageHelpers'

const ROOM_PATH = '/live/room/8503'
const TEACHER_CLIENT_ID = 14
const STUDENT_CLIENT_ID = 13

/**
 * Gives the test control of the WebSocket connection between a page and the live room. Call this before the room is
 * opened.
 */
async function interceptWebSocket(page: Page) {
  const connections: { close(): unknown }[] = []
  let isDisconnected = false
  let dropsClientMessages = false
  let dropsServerMessages = false
  let rejectedWord: string | undefined
  await page.routeWebSocket(/live\/teacher/, (line) => {
    if (isDisconnected) return void line.close()
    const service = line.connectToServer()
    line.onMessage((text) => {
      if (rejectedWord && text.includes(rejectedWord)) line.send('{"code":1,"msg":"内容不合适","data":null}')
      else if (!dropsClientMessages) service.send(text)
    })
    service.onMessage((text) => {
      if (!dropsServerMessages || text.includes('pong')) line.send(text)
    })
    connections.push(line)
  })
  return {
    disconnect() {
      isDisconnected = true
      for (const line of connections.splice(0)) line.close()
    },
    restore() {
      isDisconnected = dropsClientMessages = dropsServerMessages = false
    },
    /** Rejects messages that contain this word. Without a word, accepts all messages again. */
    rejectMessagesWith(word?: string) {
      rejectedWord = word
    },
    /** Drops everything that the page sends, but still delivers what the server sends. */
    dropClientMessages() {
      dropsClientMessages = true
    },
    /** Drops everything that the server sends, except for pongs: the connection still looks alive. */
    dropServerMessages() {
      dropsServerMessages = true
    },
  }
}

/** Logs a member in and opens the live room. Closes the guide that students see first. */
async function openRoom(context: BrowserContext, address: string, member: number) {
  await logIn(context, address, member)
  const page = await context.newPage()
  await page.clock.install()
  const line = await interceptWebSocket(page)
  await page.goto(ROOM_PATH)
  if (member === STUDENT_CLIENT_ID) await page.getByText('我知道了').click()
  await page.getByText('大家好，欢迎来到直播间！').waitFor()
  return { page, line }
}

async function sendMessage(teacher: Page, text: string) {
  await teacher.getByPlaceholder('来说点什么吧...').fill(text)
  await teacher.getByPlaceholder('来说点什么吧...').press('Enter')
}

test('shows students what the teacher posts and deletes, also after the connection was lost', async ({
  browser,
  context,
  address,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  const { page: student, line } = await openRoom(other, address, STUDENT_CLIENT_ID)
  const seen = (text: string) => student.getByText(text, { exact: true })
  const toEnd = () => student.getByLabel('到底部').click()

  await teacher.getByLabel('键盘').click()
  await sendMessage(teacher, '黄油要提前拿出来')
  await expect(teacher.getByPlaceholder('来说点什么吧...')).toHaveValue('')
  await toEnd()
  await expect(seen('黄油要提前拿出来')).toBeVisible()

  const openMenu = (text: string) =>
    teacher.getByText(text, { exact: true }).locator('xpath=../..').getByLabel('消息菜单').click()
  await openMenu('黄油要提前拿出来')
  await teacher.getByText('插入').click()
  await teacher.getByRole('textbox').last().fill('先预热烤箱')
  await teacher.getByText('确认', { exact: true }).click()
  await expect(seen('先预热烤箱')).toBeVisible()

  line.disconnect()
  await sendMessage(teacher, '断线时说的话')
  await openMenu('先预热烤箱')
  await teacher.getByText('撤销').click()
  await teacher.getByText('确定').click()
  line.restore()
  await toEnd()
  await expect(seen('断线时说的话')).toHaveCount(1)
  await expect(seen('黄油要提前拿出来')).toHaveCount(1)
  await expect(seen('先预热烤箱')).toHaveCount(0)
  await other.close()
})

test('shows the number of pending and rejected messages, and delivers the others in order', async ({
  context,
  address,
}) => {
  const { page: teacher, line } = await openRoom(context, address, TEACHER_CLIENT_ID)
  const top = async (text: string) => (await teacher.getByText(text).boundingBox())?.y ?? 0
  await teacher.getByLabel('键盘').click()
  line.rejectMessagesWith('微信')
  for (const text of ['加我微信', '加微信群', '先休息一下']) await sendMessage(teacher, text)
  await expect(teacher.getByText('2条消息没有发送成功')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)

  line.disconnect()
  for (const text of ['还在吗', '继续']) await sendMessage(teacher, text)
  await teacher.getByLabel('到顶部').click()
  const notice = teacher.getByText('2条消息等待发送，2条消息没有发送成功')
  await expect(notice).toBeInViewport()
  line.restore()
  line.rejectMessagesWith()
  await teacher.getByLabel('到底部').click()
  await expect(teacher.getByText('2条消息没有发送成功', { exact: true })).toBeVisible()
  await expect(async () => {
    const [rest, question, end] = await Promise.all(['先休息一下', '还在吗', '继续'].map(top))
    expect([rest < question, question < end]).toEqual([true, true])
  }).toPass()

  await teacher.getByText('修改').last().dblclick()
  await expect(teacher.getByPlaceholder('来说点什么吧...')).toHaveValue('加微信群')
  await teacher.getByText('重新发送').last().click()
  await expect(teacher.getByText('重新发送')).toHaveCount(0)
  await expect(teacher.getByText('加我微信')).toBeInViewport()
})

test('posts a picture from the media library', async ({ context, address }) => {
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  await teacher.getByLabel('键盘').click()
  await teacher.getByLabel('素材库').click()
  await teacher.getByLabel('素材', { exact: true }).first().click()
  await expect(teacher.getByLabel('素材', { exact: true })).toHaveCount(0)
  await expect(teacher.locator('img[src*="scene.cake-berry.egg.1?"]')).toBeInViewport()
})

test('resends a lost message even if the same text arrives from another device of the teacher', async ({
  browser,
  context,
  address,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: phone, line } = await openRoom(context, address, TEACHER_CLIENT_ID)
  const { page: tablet } = await openRoom(other, address, TEACHER_CLIENT_ID)
  for (const teacher of [phone, tablet]) await teacher.getByLabel('键盘').click()
  await sendMessage(tablet, '好的')
  await phone.getByLabel('到底部').click()
  await expect(phone.getByText('好的', { exact: true })).toHaveCount(1)

  line.dropClientMessages()
  await sendMessage(phone, '好的')
  await sendMessage(tablet, '继续')
  await expect(phone.getByText('继续', { exact: true })).toBeVisible()
  await expect(phone.getByLabel('正在发送')).toHaveCount(1)
  line.restore()
  await phone.clock.runFor(10_000)
  await expect(tablet.getByText('好的', { exact: true })).toHaveCount(2)
  await expect(phone.getByLabel('正在发送')).toHaveCount(0)
  await other.close()
})

test('delivers messages only once if the app is killed right after they were sent', async ({ context, address }) => {
  const { page: teacher, line } = await openRoom(context, address, TEACHER_CLIENT_ID)
  await teacher.getByLabel('键盘').click()
  line.dropServerMessages()
  for (const text of ['烤箱预热好了', '开始整形']) await sendMessage(teacher, text)
  await expect(teacher.getByLabel('正在发送')).toHaveCount(2)
  line.restore()
  await teacher.reload()
  // The server had already received the first message, so the app must only send the second one again.
  await expect(teacher.getByText('开始整形')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
  for (const text of ['烤箱预热好了', '开始整形']) await expect(teacher.getByText(text)).toHaveCount(1)
})

test('does not interrupt input method composition when a message is confirmed', async ({ context, address }) => {
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  await teacher.getByLabel('键盘').click()
  await sendMessage(teacher, '分开蛋白')
  const keyboard = await context.newCDPSession(teacher)
  await keyboard.send('Input.imeSetComposition', { text: 'ji dan', selectionStart: 6, selectionEnd: 6 })
  await expect(teacher.getByText('分开蛋白')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
  await keyboard.send('Input.insertText', { text: '鸡蛋' })
  await expect(teacher.getByPlaceholder('来说点什么吧...')).toHaveValue('鸡蛋')
})

test('keeps the draft of a message after a step back', async ({ context, address }) => {
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  await teacher.getByLabel('键盘').click()
  const field = teacher.getByPlaceholder('来说点什么吧...')
  await field.fill('还没说完')
  await teacher.goBack()
  await expect(field).toHaveCount(0)
  await pushScreen(teacher, ROOM_PATH)
  await expect(field).toHaveValue('还没说完')
})

test('returns from the introduction page to the room from which it was opened', async ({ context, address }) => {
  const { page: student } = await openRoom(context, address, STUDENT_CLIENT_ID)
  await student.getByText('查看介绍页').click()
  await student.getByText('进入课程').click()
  await expect(student).toHaveURL(ROOM_PATH)
  await student.goBack()
  await expect(student).toHaveURL('/')
})

test('keeps a voice message that was rejected after the teacher had left, and can resend it', async ({
  browser,
  context,
  address,
  service,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  const { page: student } = await openRoom(other, address, STUDENT_CLIENT_ID)
  await teacher.evaluate(() => {
    // Replace the microphone with a generated tone.
    navigator.mediaDevices.getUserMedia = async () => {
      const audio = new AudioContext()
      const tone = audio.createOscillator()
      const { stream } = tone.connect(audio.createMediaStreamDestination()) as MediaStreamAudioDestinationNode
      tone.start()
      return stream
    }
  })
  await service.overrideResponse('/api/file/uploadVideo', { code: 1, msg: '上传失败', delay: 5000 })
  // The first voice message on the page is from the sample data. It is long enough to still play when the recording
  // starts.
  const isPlaying = (page: Page) =>
    page.locator('video').evaluateAll((players: HTMLVideoElement[]) => players.some((player) => !player.paused))
  await teacher.getByLabel('播放语音').first().click()
  await expect.poll(() => isPlaying(teacher)).toBe(true)
  await teacher.getByText('按住 说话').hover()
  await teacher.mouse.down()
  await expect(teacher.getByText('手机上滑，取消发送')).toBeVisible()
  expect(await isPlaying(teacher)).toBe(false)
  await teacher.waitForTimeout(1500)
  await teacher.mouse.up()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(1)
  await teacher.getByLabel('键盘').click()
  await sendMessage(teacher, '听清楚了吗')
  await teacher.goBack()
  await pushScreen(teacher, ROOM_PATH)
  await teacher.getByText('没有发送成功', { exact: true }).waitFor()
  await service.overrideResponse('/api/file/uploadVideo', {})
  await teacher.getByText('重新发送').first().click()

  await student.getByLabel('到底部').click()
  await expect(student.getByText('听清楚了吗')).toBeVisible()
  await expect(student.getByLabel('播放语音')).toHaveCount(2)
  await student.getByLabel('播放语音').last().click()
  const sound = student.locator('video').last()
  await expect.poll(() => sound.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0)
  await student.getByLabel('播放语音').first().click()
  await expect.poll(() => isPlaying(student)).toBe(true)
  await student.getByLabel('设置').click()
  await expect.poll(() => isPlaying(student)).toBe(false)
  await other.close()
})

test('makes a user who opens the invitation of the teacher an assistant', async ({ browser, context, address }) => {
  const { page: teacher } = await openRoom(context, address, TEACHER_CLIENT_ID)
  const answer = teacher.waitForResponse(/inviteGuest/)
  await teacher.getByText('邀请助教老师讲课').click()
  const { data: inviteToken } = await (await answer).json()

  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  await logIn(other, address)
  const assistant = await other.newPage()
  await assistant.goto(`/live/lesson/8503?inviteToken=${inviteToken}`)
  await assistant.getByText('进入课程').click()
  await expect(assistant.getByText('按住 说话')).toBeVisible()
  await other.close()
})

test('loads a room that was opened offline once the connection is back', async ({ context, address }) => {
  await logIn(context, address, TEACHER_CLIENT_ID)
  const teacher = await context.newPage()
  const line = await interceptWebSocket(teacher)
  await teacher.goto('/')
  line.disconnect()
  await teacher.route('**/course/get?*', (route) => route.abort())
  await pushScreen(teacher, ROOM_PATH)
  await teacher.getByText('抱歉，页面无法访问').waitFor()
  await teacher.unrouteAll()
  // Drop the first request. The room must load anyway once the connection is back.
  await teacher.route('**/course/get?*', () => {}, { times: 1 })
  await teacher.getByText('刷新').click()
  line.restore()
  await expect(teacher.getByText('大家好，欢迎来到直播间！')).toBeVisible()
})

test('tells students that they were removed from the room, also after a network error', async ({
  context,
  address,
}) => {
  const { page: student, line } = await openRoom(context, address, STUDENT_CLIENT_ID)
  let isOffline = true
  const remove = async (route: Route) => {
    if (isOffline) return route.abort()
    const answer = await (await route.fetch()).json()
    answer.data.courseClient.isApply = 0
    await route.fulfill({ json: answer })
  }
  await student.route('**/course/get?*', remove)
  const failure = student.waitForEvent('requestfailed', (request) => request.url().includes('/course/get'))
  line.disconnect()
  await failure
  isOffline = false
  await expect(student.getByText('你已不在这个直播间')).toBeVisible()
  await expect(student).toHaveURL('/live/lesson/8503')
  // The page of the lesson may still have pending requests.
  await student.unrouteAll({ behavior: 'ignoreErrors' })
})

test('opens the login page if the session expires in the room, and sends the message after the login', async ({
  context,
  address,
}) => {
  const { page: teacher, line } = await openRoom(context, address, TEACHER_CLIENT_ID)
  await teacher.getByLabel('键盘').click()
  await expireSession(teacher)
  line.dropClientMessages()
  await sendMessage(teacher, '继续揉面')
  line.disconnect()
  await teacher.getByLabel('同意').waitFor()
  line.restore()
  await logInByPhone(teacher, '13900001003')
  await expect(teacher).toHaveURL(ROOM_PATH)
  // Close the offer to link other accounts, which appears after each login.
  await teacher.getByLabel('关闭').click()
  await expect(teacher.getByText('继续揉面')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
})

test('opens the page of the lesson for users who have not enrolled', async ({ page, service }) => {
  await service.logIn()
  await page.goto(ROOM_PATH)
  await page.waitForURL('/live/lesson/8503')
})

devPageTest('lets staff mute a student and put a question on the main screen', async ({ page }) => {
  await page.goto('/dev?section=wall')
  await expect(page.getByText('已禁言')).toHaveCount(1)
  await page.getByText('管理').first().click()
  await page.getByText('禁言', { exact: true }).click()
  await expect(page.getByText('已禁言')).toHaveCount(2)
  await page.getByText('上墙').first().click()
  await page.getByText('确认').click()
  await expect(page.getByText('请编辑内容')).toBeVisible()
  await page.getByRole('textbox').last().fill('可以减两成')
  await page.getByText('确认').click()
  await expect(page.getByText('已上墙')).toHaveCount(1)

  await page.getByRole('textbox').fill('太长'.repeat(33))
  await expect(page.getByText('你输入的内容太长')).toBeVisible()
  await page.getByRole('textbox').fill('下课再练')
  await page.getByText('发送').click()
  await expect(page.getByText('下课再练')).toBeVisible()
})
