import { AlertView } from '@/core/dialog/AlertView'
import { sendToServer } from '@/core/http/requests'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'

/** The server's `type` for the task "share two recipes". */
const SHARE_TASK_TYPE = 10

/** Shows which task the user has won in the draw of the daily check-in, and how many points it earns. */
export function openDrawTaskTip({ title, point, type }: { title: string; point: number; type: number }) {
  const rest =
    type === SHARE_TASK_TYPE
      ? `马上分享任意两篇食谱到QQ或朋友圈，即可领取${point}Mulbo哦！`
      : `马上完成领取${point}Mulbo！`
  page.showView(
    <AlertView
      title="任务提示"
      text={`恭喜你！抽中「${title}」任务，${rest}`}
      buttons={[{ text: '朕知道了' }, { text: '去做任务', onPress: () => page.go('/signinAssign') }]}
    />,
  )
}

/** Lets the user collect the points of a finished task. */
export function openTaskTip({ id, text }: { id: number; text: string }) {
  const collect = async () => {
    const isDone = await sendToServer('/sign/drawPoint', { pointSignActivityTaskClientId: id })
    if (isDone) message('恭喜完成任务！\nMulbo已经为你充值啦！')
  }
  page.showView(
    <AlertView title="任务提示" text={text} buttons={[{ text: '朕知道了' }, { text: '领取', onPress: collect }]} />,
  )
}
