import type { BrowserContext, Page, Route } from '@playwright/test'
import { expect, kitTest, test } from './app'
import { endSession, logIn, logInByPhone, openAbove } from './page'

const ROOM = '/live/room/8503'
const TEACHER = 14
const STUDENT = 13

/** Lets the test cut the line between a page and the service, and mend it. */
async function openLine(page: Page) {
  const lines: { close(): unknown }[] = []
  let isCut = false
  let isDeaf = false
  let isMute = false
  let refused: string | undefined
  await page.routeWebSocket(/live\/teacher/, (line) => {
    if (isCut) return void line.close()
    const service = line.connectToServer()
    line.onMessage((text) => {
      if (refused && text.includes(refused)) line.send('{"code":1,"msg":"内容不合适","data":null}')
      else if (!isDeaf) service.send(text)
    })
    service.onMessage((text) => {
      if (!isMute || text.includes('pong')) line.send(text)
    })
    lines.push(line)
  })
  return {
    cut() {
      isCut = true
      for (const line of lines.splice(0)) line.close()
    },
    mend() {
      isCut = isDeaf = isMute = false
    },
    /** The service takes no post with this word, or all of them again. */
    refuse(word?: string) {
      refused = word
    },
    /** What the page sends is lost, though it still hears the service. */
    deafen() {
      isDeaf = true
    },
    /** What the service tells is lost, though the line lives. */
    mute() {
      isMute = true
    },
  }
}

/** The guide greets who comes to listen. */
async function enter(context: BrowserContext, address: string, member: number) {
  await logIn(context, address, member)
  const page = await context.newPage()
  await page.clock.install()
  const line = await openLine(page)
  await page.goto(ROOM)
  if (member === STUDENT) await page.getByText('我知道了').click()
  await page.getByText('大家好，欢迎来到直播间！').waitFor()
  return { page, line }
}

async function say(teacher: Page, text: string) {
  await teacher.getByPlaceholder('来说点什么吧...').fill(text)
  await teacher.getByPlaceholder('来说点什么吧...').press('Enter')
}

test('what the teacher does is seen by a student, also after the connection was lost', async ({
  browser,
  context,
  address,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: teacher } = await enter(context, address, TEACHER)
  const { page: student, line } = await enter(other, address, STUDENT)
  const seen = (text: string) => student.getByText(text, { exact: true })
  const toEnd = () => student.getByLabel('到底部').click()

  await teacher.getByLabel('键盘').click()
  await say(teacher, '黄油要提前拿出来')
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

  line.cut()
  await say(teacher, '断线时说的话')
  await openMenu('先预热烤箱')
  await teacher.getByText('撤销').click()
  await teacher.getByText('确定').click()
  line.mend()
  await toEnd()
  await expect(seen('断线时说的话')).toHaveCount(1)
  await expect(seen('黄油要提前拿出来')).toHaveCount(1)
  await expect(seen('先预热烤箱')).toHaveCount(0)
  await other.close()
})

test('what waits or was refused is told above the input wherever the teacher reads, and the rest is heard in its order', async ({
  context,
  address,
}) => {
  const { page: teacher, line } = await enter(context, address, TEACHER)
  const top = async (text: string) => (await teacher.getByText(text).boundingBox())?.y ?? 0
  await teacher.getByLabel('键盘').click()
  line.refuse('微信')
  for (const text of ['加我微信', '加微信群', '先休息一下']) await say(teacher, text)
  await expect(teacher.getByText('2条消息没有发送成功')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)

  line.cut()
  for (const text of ['还在吗', '继续']) await say(teacher, text)
  await teacher.getByLabel('到顶部').click()
  const notice = teacher.getByText('2条消息等待发送，2条消息没有发送成功')
  await expect(notice).toBeInViewport()
  line.mend()
  line.refuse()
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

test('a picture comes from the materials', async ({ context, address }) => {
  const { page: teacher } = await enter(context, address, TEACHER)
  await teacher.getByLabel('键盘').click()
  await teacher.getByLabel('素材库').click()
  await teacher.getByLabel('素材', { exact: true }).first().click()
  await expect(teacher.getByLabel('素材', { exact: true })).toHaveCount(0)
  await expect(teacher.locator('img[src*="scene.cake-berry.egg.1?"]')).toBeInViewport()
})

test('a post that is lost goes again, though the same words come from the teacher’s other phone', async ({
  browser,
  context,
  address,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: phone, line } = await enter(context, address, TEACHER)
  const { page: tablet } = await enter(other, address, TEACHER)
  for (const teacher of [phone, tablet]) await teacher.getByLabel('键盘').click()
  await say(tablet, '好的')
  await phone.getByLabel('到底部').click()
  await expect(phone.getByText('好的', { exact: true })).toHaveCount(1)

  line.deafen()
  await say(phone, '好的')
  await say(tablet, '继续')
  await expect(phone.getByText('继续', { exact: true })).toBeVisible()
  await expect(phone.getByLabel('正在发送')).toHaveCount(1)
  line.mend()
  await phone.clock.runFor(10_000)
  await expect(tablet.getByText('好的', { exact: true })).toHaveCount(2)
  await expect(phone.getByLabel('正在发送')).toHaveCount(0)
  await other.close()
})

test('what a teacher said right before the phone ended the app is heard once', async ({ context, address }) => {
  const { page: teacher, line } = await enter(context, address, TEACHER)
  await teacher.getByLabel('键盘').click()
  line.mute()
  for (const text of ['烤箱预热好了', '开始整形']) await say(teacher, text)
  await expect(teacher.getByLabel('正在发送')).toHaveCount(2)
  line.mend()
  await teacher.reload()
  // The first one had arrived.
  await expect(teacher.getByText('开始整形')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
  for (const text of ['烤箱预热好了', '开始整形']) await expect(teacher.getByText(text)).toHaveCount(1)
})

test('an answer leaves alone what the teacher is composing by then', async ({ context, address }) => {
  const { page: teacher } = await enter(context, address, TEACHER)
  await teacher.getByLabel('键盘').click()
  await say(teacher, '分开蛋白')
  const keyboard = await context.newCDPSession(teacher)
  await keyboard.send('Input.imeSetComposition', { text: 'ji dan', selectionStart: 6, selectionEnd: 6 })
  await expect(teacher.getByText('分开蛋白')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
  await keyboard.send('Input.insertText', { text: '鸡蛋' })
  await expect(teacher.getByPlaceholder('来说点什么吧...')).toHaveValue('鸡蛋')
})

test('what a teacher was writing is there again after a step back', async ({ context, address }) => {
  const { page: teacher } = await enter(context, address, TEACHER)
  await teacher.getByLabel('键盘').click()
  const field = teacher.getByPlaceholder('来说点什么吧...')
  await field.fill('还没说完')
  await teacher.goBack()
  await expect(field).toHaveCount(0)
  await openAbove(teacher, ROOM)
  await expect(field).toHaveValue('还没说完')
})

test('the introduction page leads back to the room that it was opened from', async ({ context, address }) => {
  const { page: student } = await enter(context, address, STUDENT)
  await student.getByText('查看介绍页').click()
  await student.getByText('进入课程').click()
  await expect(student).toHaveURL(ROOM)
  await student.goBack()
  await expect(student).toHaveURL('/')
})

test('who leaves while a voice message is refused finds it and sends it again, and a student hears it', async ({
  browser,
  context,
  address,
  service,
}) => {
  test.slow()
  const other = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  const { page: teacher } = await enter(context, address, TEACHER)
  const { page: student } = await enter(other, address, STUDENT)
  await teacher.evaluate(() => {
    // A microphone that hears a tone.
    navigator.mediaDevices.getUserMedia = async () => {
      const audio = new AudioContext()
      const tone = audio.createOscillator()
      const { stream } = tone.connect(audio.createMediaStreamDestination()) as MediaStreamAudioDestinationNode
      tone.start()
      return stream
    }
  })
  await service.trouble('/api/file/uploadVideo', { code: 1, msg: '上传失败', delay: 5000 })
  // The sample lecture has a longer one.
  const isPlaying = (page: Page) =>
    page
      .locator('video')
      .first()
      .evaluate((element: HTMLVideoElement) => !element.paused)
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
  await say(teacher, '听清楚了吗')
  await teacher.goBack()
  await openAbove(teacher, ROOM)
  await teacher.getByText('没有发送成功', { exact: true }).waitFor()
  await service.trouble('/api/file/uploadVideo', {})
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

test('who opens the teacher’s invitation becomes an assistant', async ({ browser, context, address }) => {
  const { page: teacher } = await enter(context, address, TEACHER)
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

test('a room that was opened without a line is there once the line is back', async ({ context, address }) => {
  await logIn(context, address, TEACHER)
  const teacher = await context.newPage()
  const line = await openLine(teacher)
  await teacher.goto('/')
  line.cut()
  await teacher.route('**/course/get?*', (route) => route.abort())
  await openAbove(teacher, ROOM)
  await teacher.getByText('抱歉，页面无法访问').waitFor()
  await teacher.unrouteAll()
  // The first request gets lost.
  await teacher.route('**/course/get?*', () => {}, { times: 1 })
  await teacher.getByText('刷新').click()
  line.mend()
  await expect(teacher.getByText('大家好，欢迎来到直播间！')).toBeVisible()
})

test('who is removed from the room reads it, also when the network is down at first', async ({ context, address }) => {
  const { page: student, line } = await enter(context, address, STUDENT)
  let isOffline = true
  const remove = async (route: Route) => {
    if (isOffline) return route.abort()
    const answer = await (await route.fetch()).json()
    answer.data.courseClient.isApply = 0
    await route.fulfill({ json: answer })
  }
  await student.route('**/course/get?*', remove)
  const failure = student.waitForEvent('requestfailed', (request) => request.url().includes('/course/get'))
  line.cut()
  await failure
  isOffline = false
  await expect(student.getByText('你已不在这个直播间')).toBeVisible()
  await expect(student).toHaveURL('/live/lesson/8503')
  // The lesson's page may still be asking.
  await student.unrouteAll({ behavior: 'ignoreErrors' })
})

test('whose session ends in the room comes to the login, and back to what was said last', async ({
  context,
  address,
}) => {
  const { page: teacher, line } = await enter(context, address, TEACHER)
  await teacher.getByLabel('键盘').click()
  await endSession(teacher)
  line.deafen()
  await say(teacher, '继续揉面')
  line.cut()
  await teacher.getByLabel('同意').waitFor()
  line.mend()
  await logInByPhone(teacher, '13900001003')
  await expect(teacher).toHaveURL(ROOM)
  // Each login is offered what it lacks.
  await teacher.getByLabel('关闭').click()
  await expect(teacher.getByText('继续揉面')).toBeVisible()
  await expect(teacher.getByLabel('正在发送')).toHaveCount(0)
})

test('who has not enrolled goes to the lesson’s page', async ({ page, service }) => {
  await service.logIn()
  await page.goto(ROOM)
  await page.waitForURL('/live/lesson/8503')
})

kitTest('staff mute a student and put a question on the main screen', async ({ page }) => {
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
