import formbody from '@fastify/formbody'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { createSampleToken } from '@/platform/sampleToken'
import { ApiCall, RequestError } from './apiCall'
import { parseFields, type RequestFields } from './fields'
import { mergeHandlers } from './serviceModule'
import { serviceModules } from './serviceModules'
import { toOwnProfile } from './shared/rows'
import type { State } from './state'

const handlers = mergeHandlers(serviceModules)

const SESSION_MAX_AGE_SECONDS = 30 * 24 * 60 * 60

/** Registers all API endpoints, under /api and also under /api2, which the app uses if /api doesn't work. */
export async function addApiRoutes(server: FastifyInstance, { state }: { state: State }) {
  await server.register(formbody, { parser: parseFields })
  const websocketHandlers = serviceModules.flatMap((area) => Object.entries(area.websocketHandlers ?? {}))

  for (const host of ['/api', '/api2']) {
    for (const [path, open] of websocketHandlers) {
      server.get(host + path, { websocket: true }, (socket, request) =>
        open(new ApiCall(state, getRequestFields(request), getSessionId(request)), socket),
      )
    }

    server.all<{ Params: { '*': string } }>(`${host}/*`, async (request, reply) => {
      const session = getSessionId(request)
      const call = new ApiCall(state, getRequestFields(request), session)
      const endpoint = `${request.method} /${request.params['*']}`
      const isValid = isSentByAppCode(request) && hasValidCsrfToken(request)
      const response = isValid ? handleRequest(endpoint, call) : { code: 1, msg: '请求校验失败', data: null }
      if (call.session !== session) reply.header('set-cookie', formatSessionCookie(call.session))
      const origin = `${request.protocol}://${request.host}`
      return reply.type('application/json').send(toJsonWithFileUrls(response, origin))
    })
  }
}

export const getSessionId = ({ headers }: FastifyRequest) => /panquo=([^;]+)/.exec(headers.cookie ?? '')?.[1]

const formatSessionCookie = (session = '') =>
  `panquo=${session}; Max-Age=${session ? SESSION_MAX_AGE_SECONDS : 0}; Path=/; HttpOnly; SameSite=Lax`

function getRequestFields({ query, body }: FastifyRequest) {
  return { ...(query as RequestFields), ...(body as RequestFields | undefined) }
}

/**
 * Whether the app's code sent the request. Images, frames and links in user content also send the session cookie, so
 * they could act in the user's name (CSRF). Browsers set `sec-fetch-dest` to "empty" only for fetch and XMLHttpRequest.
 * Phones don't send this header.
 */
const isSentByAppCode = ({ headers }: FastifyRequest) => (headers['sec-fetch-dest'] ?? 'empty') === 'empty'

/** Whether `csrfToken` is the correct signature of the request's other fields. */
function hasValidCsrfToken({ method, query, body }: FastifyRequest) {
  const { csrfToken, ...fields } = (method === 'GET' ? query : (body ?? {})) as RequestFields
  return csrfToken === createSampleToken(fields, process.env.EXPO_PUBLIC_TOKEN_KEY)
}

/** GET /control lists all requested endpoints that have no handler. */
function warnAboutMissingHandler({ missingEndpoints }: State, endpoint: string) {
  if (!missingEndpoints.has(endpoint)) console.warn(`No answer to ${endpoint}`)
  missingEndpoints.add(endpoint)
}

/** Blocked members can only submit an appeal, read official notices and log out. */
const isAllowedWhenBlocked = (endpoint: string) => /^(GET|POST) \/(block\/|notice\/get|login\/logout)/.test(endpoint)

function handleRequest(endpoint: string, call: ApiCall) {
  const handler = handlers.get(endpoint)
  if (!handler) {
    warnAboutMissingHandler(call.state, endpoint)
    return { code: 404, msg: '', data: null }
  }
  try {
    if (call.visitor?.isBlocked && !isAllowedWhenBlocked(endpoint)) throw new RequestError('账号已被限制使用', 10002)
    const data = handler(call) ?? null
    return {
      code: 0,
      msg: '',
      data: completeMemberRecord(data, call),
      remindPoint: call.notice && { data: [call.notice] },
    }
  } catch (error) {
    if (error instanceof RequestError) return { code: error.code, msg: error.message, data: null }
    throw error
  }
}

/**
 * Adds missing fields to the `client` in a response. `client` is the logged-in member, and the app replaces its whole
 * record of this member with each `client` that it receives.
 */
function completeMemberRecord(data: unknown, call: ApiCall) {
  const hasClient = call.visitor && typeof data === 'object' && data && 'client' in data
  return hasClient
    ? { ...data, client: { ...toOwnProfile(call.state, call.member), ...(data.client as object) } }
    : data
}

/**
 * Converts the response to JSON, and puts the server's address before the paths of pictures and videos. Sample content
 * stores only the paths, since the app may reach the server at localhost or at an IP address.
 */
function toJsonWithFileUrls(response: object, origin: string) {
  return JSON.stringify(response).replace(/"(?=\/(cdn|video\d)\/)/g, `"${origin}`)
}
