import { setTimeout } from 'node:timers/promises'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { Call } from './call'
import type { Member } from './records'
import { coursesAt } from './shared/courses'
import { ownRecord } from './shared/rows'
import { createState, type State } from './state'

interface Trouble {
  /** Where the addresses begin that are in trouble: "/api/recipe/like" one request, "/api/" a whole host. */
  path: string
  /** An HTTP status in place of the answer. */
  status?: number
  /** A refusal in place of the answer, or other `data` in it. */
  code?: number
  msg?: string
  data?: unknown
  /** Milliseconds before the answer. */
  delay?: number
}

interface Sale {
  courseId: number
  price: number
}

/** A web page could come from here, too, if its own name has been pointed at this machine. */
const isFromHere = ({ ip, hostname }: FastifyRequest) =>
  ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(ip) && ['localhost', '127.0.0.1', '[::1]'].includes(hostname)

/**
 * Makes trouble, for tests and for trying out how the app takes it:
 *
 *     curl localhost:4100/control --json '{"path": "/api/recipe/like", "code": 1, "msg": "休息一下"}'
 *     curl localhost:4100/control --json '{"path": "/cdn/", "delay": 3000}'
 *     curl localhost:4100/control --json '{"path": "/api/remind/getPopups", "data": [{"image": "…", "url": "/mall"}]}'
 *     curl localhost:4100/control --json '{"courseId": 8502, "price": 59}'     what a course costs from now on
 *     curl localhost:4100/control --json '{"reset": true}'     all trouble ends, the sample content is as at the start
 *     curl localhost:4100/control --json '{"login": 11}'       logs a member in and gives the cookie and the record
 *     curl localhost:4100/control      the codes sent by picture and SMS, and what the app asks for that has no answer yet
 *
 * Only this machine can do so.
 */
export function control(server: FastifyInstance, state: State) {
  let troubles: Trouble[] = []

  server.addHook('onRequest', async (request, reply) => {
    // The address itself may have a query or be written in another way.
    const isForControl = request.routeOptions.url === '/control'
    if (isForControl && !isFromHere(request)) return reply.code(403).send()
    const trouble = troubles.find(({ path }) => request.url.startsWith(path))
    if (trouble?.delay) await setTimeout(trouble.delay)
    if (trouble?.status) return reply.code(trouble.status).send()
    if (trouble && ('code' in trouble || 'data' in trouble)) {
      const { code = 0, msg = '', data = null } = trouble
      return reply.send({ code, msg, data })
    }
  })

  server.get('/control', () => ({ codes: Object.fromEntries(state.codes), unanswered: [...state.unanswered] }))

  server.post<{ Body: Trouble | Sale | { login: number } | { reset: true } }>('/control', ({ body }) => {
    if ('login' in body) {
      const call = new Call(state, {})
      const member = state.members.get(body.login) as Member
      call.logIn(member)
      return { session: call.session, client: ownRecord(state, member) }
    }
    if ('price' in body) {
      const [course] = coursesAt({ state }, [body.courseId])
      course.price = body.price
    } else if ('path' in body) {
      troubles = [body, ...troubles]
    } else {
      troubles = []
      Object.assign(state, createState())
    }
    return { ok: true }
  })
}
