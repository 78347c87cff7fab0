import { AlertView } from '@/core/dialog/AlertView'
import { Controllers } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { location } from '@/core/navigation/location'
import { promptQueue } from '@/core/overlay/promptQueue'
import { BetaTesterView } from './BetaTesterView'

const BETA_VERSION = '1.1'

/**
 * The page behind an invitation link for beta testers: registers the user as a tester and enrolls them in the lesson
 * whose id is in the link.
 */
export const BetaTesterController = Controllers.createClass({
  initialize() {
    this.loadView(BetaTesterView)
  },

  /** Asks for confirmation: anybody can send an invitation link, and the user may not want to join. */
  onCreate() {
    const buttons = [{ text: '取消' }, { text: '确定', onPress: () => void this.join() }]
    const question = '要参加 Panquo 内测，并报名链接里的课程吗？'
    promptQueue.add(this.__key, () => <AlertView title="温馨提示" text={question} buttons={buttons} />)
  },

  async join() {
    const { educationCourseId } = this.render()
    const isTester = await http.get<boolean>('/beta/isBetaClient', { versions: BETA_VERSION })
    if (isTester.code !== 0) return
    if (!isTester.data && (await http.post('/beta/addBetaClient', { versions: BETA_VERSION })).code !== 0) return
    if (educationCourseId) await http.post('/beta/applyCourse', { versions: BETA_VERSION, educationCourseId })
  },

  render() {
    return { educationCourseId: location.getQueryArgv('courseId', this.__url) }
  },
})
export type BetaTesterController = InstanceType<typeof BetaTesterController>
