import formbody from '@fastify/formbody'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { encryptToken } from '../app/platform/encryptToken'
import { answers } from './answers/answers'
import { Call, Refusal } from './call'
import { type Fields, readFields } from './fields'
import { ownRecord } from './rows'
import type { State } from './state'

/** A login lasts for a month. */
const LOGIN_SECONDS = 30 * 24 * 60 * 60

/** Answers the app's requests from the tables in `answers/`, alike on both API hosts. */
export async function api(server: FastifyInstance, { state }: { state: State }) {
  await server.register(formbody, { parser: readFields })

  for (const host of ['/api', '/api2']) {
    server.all<{ Params: { '*': string } }>(`${host}/*`, async (request, reply) => {
      const session = /panquo=([^;]+)/.exec(request.headers.cookie ?? '')?.[1]
      const call = new Call(state, readArguments(request), session)
      const envelope = isSigned(request)
        ? answer(`${request.method} /${request.params['*']}`, call)
        : { code: 1, msg: '请求校验失败', data: null }
      if (call.session !== session) reply.header('set-cookie', sessionCookie(call.session))
      const origin = `${request.protocol}://${request.host}`
      return reply.type('application/json').send(withAbsolutePictures(envelope, origin))
    })
  }
}

const sessionCookie = (session = '') =>
  `panquo=${session}; Max-Age=${session ? LOGIN_SECONDS : 0}; Path=/; HttpOnly; SameSite=Lax`

function readArguments({ query, body }: FastifyRequest) {
  return { ...(query as Fields), ...(body as Fields | undefined) }
}

/** The token covers the other fields of the part that it comes in. */
function isSigned({ method, query, body }: FastifyRequest) {
  const { csrfToken, ...fields } = (method === 'GET' ? query : (body ?? {})) as Fields
  return csrfToken === encryptToken(fields, process.env.EXPO_PUBLIC_TOKEN_KEY)
}

function answer(question: string, call: Call) {
  const giveData = answers[question as keyof typeof answers]
  if (!giveData) {
    console.warn(`No answer to ${question}`)
    return { code: 404, msg: '', data: null }
  }
  try {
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
  return hasClient ? { ...data, client: { ...ownRecord(call.member), ...(data.client as object) } } : data
}

/** The content names its pictures without a host: they lie on the one that the app knows the service by. */
function withAbsolutePictures(envelope: object, origin: string) {
  return JSON.stringify(envelope).replaceAll('"/cdn/', `"${origin}/cdn/`)
}
