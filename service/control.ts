import { setTimeout } from 'node:timers/promises'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { ApiCall } from './apiCall'
import type { Member } from './records'
import { getCoursesById } from './shared/courses'
import { toOwnProfile } from './shared/rows'
import { createState, type State } from './state'

interface ResponseOverride {
  /** Start of the URL paths that are affected: "/api/recipe/like" for one request, "/api/" for a whole API host. */
  path: string
  /** HTTP status of an empty response that replaces the real one, e.g. 503. */
  status?: number
  /** Fields of a JSON response that replaces the real one: an error with `code` and `msg`, or different `data`. */
  code?: number
  msg?: string
  data?: unknown
  /** Delay before the response, in milliseconds. */
  delay?: number
}

interface PriceChange {
  courseId: number
  price: number
}

/**
 * Whether the request comes from this machine. The host name is checked, too: a malicious website could point its own
 * domain to 127.0.0.1 and send requests from the user's browser (DNS rebinding).
 */
const isLocalRequest = ({ ip, hostname }: FastifyRequest) =>
  ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(ip) && ['localhost', '127.0.0.1', '[::1]'].includes(hostname)

/**
 * Adds the endpoint /control, with which tests and developers change how the sample service responds:
 *
 *     # An error response, a slow response, different data:
 *     curl localhost:4100/control --json '{"path": "/api/recipe/like", "code": 1, "msg": "休息一下"}'
 *     curl localhost:4100/control --json '{"path": "/cdn/", "delay": 3000}'
 *     curl localhost:4100/control --json '{"path": "/api/remind/getPopups", "data": [{"image": "…", "url": "/mall"}]}'
 *     # Change the price of a course:
 *     curl localhost:4100/control --json '{"courseId": 8502, "price": 59}'
 *     # Log in a member; responds with the session id and the member's record:
 *     curl localhost:4100/control --json '{"login": 11}'
 *     # End all of this and restore the sample content:
 *     curl localhost:4100/control --json '{"reset": true}'
 *     # Show the current captcha and SMS codes, and the app's requests that have no handler yet:
 *     curl localhost:4100/control
 *
 * Requests from other machines are rejected.
 */
export function addControlEndpoint(server: FastifyInstance, state: State) {
  let overrides: ResponseOverride[] = []

  server.addHook('onRequest', async (request, reply) => {
    // Check the matched route, not the URL, which can contain a query or escaped characters.
    const isForControl = request.routeOptions.url === '/control'
    if (isForControl && !isLocalRequest(request)) return reply.code(403).send()
    const override = overrides.find(({ path }) => request.url.startsWith(path))
    if (override?.delay) await setTimeout(override.delay)
    if (override?.status) return reply.code(override.status).send()
    if (override && ('code' in override || 'data' in override)) {
      const { code = 0, msg = '', data = null } = override
      return reply.send({ code, msg, data })
    }
  })

  server.get('/control', () => ({
    codes: Object.fromEntries(state.verificationCodes),
    unanswered: [...state.missingEndpoints],
  }))

  server.post<{ Body: ResponseOverride | PriceChange | { login: number } | { reset: true } }>(
    '/control',
    ({ body }) => {
      if ('login' in body) {
        const call = new ApiCall(state, {})
        const member = state.members.get(body.login) as Member
        call.logIn(member)
        return { session: call.session, client: toOwnProfile(state, member) }
      }
      if ('price' in body) {
        const [course] = getCoursesById({ state }, [body.courseId])
        course.price = body.price
      } else if ('path' in body) {
        overrides = [body, ...overrides]
      } else {
        overrides = []
        Object.assign(state, createState())
      }
      return { ok: true }
    },
  )
}
