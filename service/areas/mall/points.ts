import type { Answers } from '../../call'
import { entriesOf } from '../../shared/wallet'

export const pointAnswers: Answers = {
  'GET /v2/client/getActivity': (call) => {
    const { data: pointDetail } = call.page(entriesOf(call, 'point'), ({ id, amount, description, createTime }) => ({
      pointClientId: id,
      type: amount > 0 ? 1 : 2,
      point: Math.abs(amount),
      description,
      createTime,
    }))
    return { cookClient: { pointDetail } }
  },
}
