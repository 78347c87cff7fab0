import formbody from '@fastify/formbody'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { encryptToken } from '@/platform/encryptToken'
import { joinAnswers } from './area'
import { areas } from './areas'
import { Call, Refusal } from './call'
import { type Fields, readFields } from './fields'
import { ownRecord } from './shared/rows'
import type { State } from './state'

const answers = joinAnswers(areas)

/** A login lasts for a month. */
const LOGIN_SECONDS = 30 * 24 * 60 * 60

/** Answers the app's requests, alike on both API hosts. */
export async function api(server: FastifyInstance, { state }: { state: State }) {
  await server.register(formbody, { parser: readFields })
  const sockets = areas.flatMap((area) => Object.entries(area.sockets ?? {}))

  for (const host of ['/api', '/api2']) {
    for (const [path, open] of sockets) {
      server.get(host + path, { websocket: true }, (socket, request) =>
        open(new Call(state, readArguments(request), sessionOf(request)), socket),
      )
    }

    server.all<{ Params: { '*': string } }>(`${host}/*`, async (request, reply) => {
      const session = sessionOf(request)
      const call = new Call(state, readArguments(request), session)
      const question = `${request.method} /${request.params['*']}`
      const isFromApp = isAskedByScript(request) && isSigned(request)
      const envelope = isFromApp ? answer(question, call) : { code: 1, msg: '请求校验失败', data: null }
      if (call.session !== session) reply.header('set-cookie', sessionCookie(call.session))
      const origin = `${request.protocol}://${request.host}`
      return reply.type('application/json').send(withAbsoluteFiles(envelope, origin))
    })
  }
}

export const sessionOf = ({ headers }: FastifyRequest) => /panquo=([^;]+)/.exec(headers.cookie ?? '')?.[1]

const sessionCookie = (session = '') =>
  `panquo=${session}; Max-Age=${session ? LOGIN_SECONDS : 0}; Path=/; HttpOnly; SameSite=Lax`

function readArguments({ query, body }: FastifyRequest) {
  return { ...(query as Fields), ...(body as Fields | undefined) }
}

/**
 * Pictures, frames and links bring the user's session along, too, and anybody may have written their addresses. Browsers
 * tell what they want an answer for, and a script's requests say "empty". A phone tells nothing.
 */
const isAskedByScript = ({ headers }: FastifyRequest) => (headers['sec-fetch-dest'] ?? 'empty') === 'empty'

/** The token covers the other fields of the part that it comes in. */
function isSigned({ method, query, body }: FastifyRequest) {
  const { csrfToken, ...fields } = (method === 'GET' ? query : (body ?? {})) as Fields
  return csrfToken === encryptToken(fields, process.env.EXPO_PUBLIC_TOKEN_KEY)
}

/** Says once what is still to be written. */
function noteUnanswered({ unanswered }: State, question: string) {
  if (!unanswered.has(question)) console.warn(`No answer to ${question}`)
  unanswered.add(question)
}

/** All that a blocked member may ask for: the appeal, its notice and the way out. */
const isOpenToBlocked = (question: string) => /^(GET|POST) \/(block\/|notice\/get|login\/logout)/.test(question)

function answer(question: string, call: Call) {
  const giveData = answers.get(question)
  if (!giveData) {
    noteUnanswered(call.state, question)
    return { code: 404, msg: '', data: null }
  }
  try {
    if (call.visitor?.isBlocked && !isOpenToBlocked(question)) throw new Refusal('账号已被限制使用', 10002)
    const data = giveData(call) ?? null
    return { code: 0, msg: '', data: completeClient(data, call), remindPoint: call.notice && { data: [call.notice] } }
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
    throw error
  }
}

/** The app takes a `client` in any answer for the record of its user, so it must never be a part of one. */
function completeClient(data: unknown, call: Call) {
  const hasClient = call.visitor && typeof data === 'object' && data && 'client' in data
  return hasClient ? { ...data, client: { ...ownRecord(call.state, call.member), ...(data.client as object) } } : data
}

/** The content names its pictures and videos without a host: they lie on the one that the app knows the service by. */
function withAbsoluteFiles(envelope: object, origin: string) {
  return JSON.stringify(envelope).replace(/"(?=\/(cdn|video\d)\/)/g, `"${origin}`)
}
