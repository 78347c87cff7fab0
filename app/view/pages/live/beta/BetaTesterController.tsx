import { AlertView } from '@/core/dialog/AlertView'
import { Controllers } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { location } from '@/core/navigation/location'
import { prompts } from '@/core/overlay/prompts'
import { BetaTesterView } from './BetaTesterView'

const versions = '1.1'

/** Makes the user a tester of the app, and enrols them in the lesson that the link names. */
export const BetaTesterController = Controllers.createClass({
  initialize() {
    this.loadView(BetaTesterView)
  },

  /** Whoever has sent the link may want something that the user doesn't. */
  onCreate() {
    const buttons = [{ text: '取消' }, { text: '确定', onPress: () => void this.join() }]
    const question = '要参加 Panquo 内测，并报名链接里的课程吗？'
    prompts.add(this.__key, () => <AlertView title="温馨提示" text={question} buttons={buttons} />)
  },

  /** Nobody waits for it: a failure ends it and says nothing. */
  async join() {
    const { educationCourseId } = this.render()
    const isTester = await http.get<boolean>('/beta/isBetaClient', { versions })
    if (isTester.code !== 0) return
    if (!isTester.data && (await http.post('/beta/addBetaClient', { versions })).code !== 0) return
    if (educationCourseId) await http.post('/beta/applyCourse', { versions, educationCourseId })
  },

  render() {
    return { educationCourseId: location.getQueryArgv('courseId', this.__url) }
  },
})
export type BetaTesterController = InstanceType<typeof BetaTesterController>
