import type { RequestHandlers } from '../../apiCall'
import { getTransactions } from '../../shared/wallet'

export const pointHandlers: RequestHandlers = {
  'GET /v2/client/getActivity': (call) => {
    const { data: pointDetail } = call.paginate(
      getTransactions(call, 'point'),
      ({ id, amount, description, createTime }) => ({
        pointClientId: id,
        type: amount > 0 ? 1 : 2,
        point: Math.abs(amount),
        description,
        createTime,
      }),
    )
    return { cookClient: { pointDetail } }
  },
}
