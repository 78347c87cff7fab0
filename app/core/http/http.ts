import { deviceUtil } from '@/core/device/deviceUtil'
import { analyseModule } from '@/core/errors/analyseModule'
import { ApiErrorCode, type FailureCode } from '@/core/errors/apiErrorCode'
import { BusinessError } from '@/core/errors/BusinessError'
import { API_HOST, API_HOST_1, INNER_VERSION } from '@/core/router/hosts'
import { url } from '@/core/router/url'
import { learnServiceTime, serviceTime } from '@/core/util/serviceTime'
import { withoutNulls } from '@/core/util/withoutNulls'
import { identity } from '@/platform/identity'
import { network } from '@/platform/network'
import { storage } from '@/platform/storage'
import { buildParam } from './buildParam'
import { getEncryptToken } from './encryptToken'

const DEVICE_ID_KEY = 'pqo_uuid_for_login'
const API_HOST_KEY = 'pqo_api_host'
const PROBE_TIMEOUT = 3000
/** Whoever waits for an answer gets on after this time. What was sent may have arrived all the same. */
const ANSWER_TIMEOUT = 15_000
const NO_ANSWER = '当前网络存在异常'
/** For a refusal that gives no reason. */
const NO_REASON = '操作失败，请稍后重试'
/** These open a page, which tells why. */
const EXPLAINED: readonly number[] = [ApiErrorCode.LOGIN_REQUIRED, ApiErrorCode.APPEAL_REQUIRED]
/** Who logs in or out begins anew anyway, and the push service's name for the phone stands nowhere. */
const CHANGES_NO_LIST = /\/(login|appmsg)\//
/** The service needs a moment until a task counts as done. */
const REMIND_DELAY = 500

export interface Success<T> {
  code: typeof ApiErrorCode.SUCCESS
  msg: string
  /** Null where an endpoint answers with nothing: `T` says so. */
  data: T
  /** Notices about tasks, of which the first is shown. */
  remindPoint?: { data?: { remindType: number | string; text: string }[] }
}

export interface Failure {
  /** Absent when no answer came. */
  code?: FailureCode
  /** Tells the user why. Empty when there is nothing to tell. */
  msg: string
  data?: undefined
}

/** What every answer of the service looks like. Only after a look at `code` can its data be read. */
export type ApiResponse<T = unknown> = Success<T> | Failure

/**
 * No answer came, or none that can be read. What was sent may have arrived all the same: who pays asks the service
 * how things stand before paying again.
 */
export const isUnanswered = (answer: { code?: number }): answer is Failure =>
  answer.code === undefined || answer.code === ApiErrorCode.REQUEST_FAILED

export type Callback<T> = (answer: ApiResponse<T>) => void

interface Handover<T> {
  callback?: Callback<T>
  /** Throws a failure instead of resolving to it. */
  isThrowing?: boolean
  /** It is for what the user has just done, who reads it when no answer comes. */
  isOnTap?: boolean
}

/** One request, as the layers above see it. */
export interface Exchange {
  /** The answer must reach nobody: whoever asked has left since. `refusal` is the code of one. */
  isForNobody(refusal?: number): boolean
  onSuccess(answer: Success<unknown>): void
  /** `isOnTap`: it answers what the user has just done. */
  onRefusal(code: number, isOnTap: boolean): void
}

/** The one way to the service's API. */
export class HttpClient {
  _host: string = API_HOST
  _uuid = ''
  _isCheckingApi = false
  /** How many answers have come to what the user has done. What was asked for before the last one may be out of date. */
  changes = 0

  private headers: Record<string, string> = {}
  private check = Promise.resolve()
  /** How often the way to the service has changed: there is another host, or another connection. */
  private ways = 0
  private posts = new Set<Promise<unknown>>()
  private networkState = ''
  /** An upload, which takes another way to the service, begins its exchange by itself. */
  startExchange?: (address: string) => Exchange
  private ready?: Promise<void>

  /** Every request waits until the client knows this device and a host that answers. */
  start() {
    this.ready ??= this.initialize()
    return this.ready
  }

  /** What answers set off. It is called before each request goes out; `address` comes without its query. */
  react(startExchange: (address: string) => Exchange) {
    this.startExchange = startExchange
  }

  /**
   * Asks the current API host, whatever host the address names.
   * Resolves to the failure, too, unless `isThrowing`; a callback gets either as well.
   */
  get = async <T = unknown>(
    address: string,
    params?: object | Callback<T> | null,
    callback?: Callback<T>,
    isThrowing?: boolean,
    isOnTap?: boolean,
  ): Promise<ApiResponse<T>> => {
    if (typeof params === 'function') return this.get(address, {}, params as Callback<T>, isThrowing)
    await this.start()
    const { originpathname, search } = url.toInfo(address)
    const send = async () => {
      const query = await this.sign(this.mergeBaseParam({ ...search, ...params }))
      return this.fetch(`${this._host}${originpathname}?${query}`)
    }
    return this.request(this._host + originpathname, send, { callback, isThrowing, isOnTap })
  }

  /** A GET for what the user has just done: when no answer comes, the failure's `msg` says so. */
  getOnTap = async <T = unknown>(address: string, params?: object | null) =>
    this.get<T>(address, params, undefined, false, true)

  /** Like `getOnTap`; an address with a host of its own keeps it. */
  post = async <T = unknown>(
    address: string,
    body?: object | null,
    callback?: Callback<T>,
    isThrowing?: boolean,
  ): Promise<ApiResponse<T>> => {
    await this.start()
    const baseParams = this.mergeBaseParam({})
    const target = this.getUrl(address, baseParams)
    const send = async () =>
      this.fetch(target, {
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8' },
        body: await this.sign({ ...baseParams, ...body }),
      })
    const answer = this.request(target.split('?')[0], send, { callback, isThrowing, isOnTap: true })
    if (!CHANGES_NO_LIST.test(address)) this.posts.add(answer)
    const end = () => this.posts.delete(answer)
    answer.then(end, end)
    return answer
  }

  /** Settles once what the user is changing now has been answered. Nothing when there is no change on its way. */
  get changing() {
    return this.posts.size ? Promise.allSettled(this.posts) : undefined
  }

  getHost() {
    return this._host
  }

  getUrl(path: string, params: object) {
    const address = path.startsWith('http') ? path : this._host + path
    return `${address}${address.includes('?') ? '&' : '?'}${buildParam(params)}`
  }

  mergeBaseParam(params: object) {
    return { ...params, _android: true, uuid: this._uuid, timestamp: serviceTime() }
  }

  /** Shows the notices about tasks that the user has just done: they ride on any answer. */
  tryFetchRemind() {
    setTimeout(() => this.get('/sign/getAllTask'), REMIND_DELAY)
  }

  /** Cookies and the app's name go with every request. */
  private fetch(address: string, { headers, ...options }: RequestInit = {}) {
    const signal = AbortSignal.timeout(ANSWER_TIMEOUT)
    return fetch(address, { signal, ...options, credentials: 'include', headers: { ...headers, ...this.headers } })
  }

  private async sign(params: object) {
    return `${buildParam(params)}csrfToken=${await getEncryptToken(params)}`
  }

  // Answers

  private async request<T>(
    address: string,
    send: () => Promise<Response>,
    handover: Handover<T>,
  ): Promise<ApiResponse<T>> {
    const { callback, isThrowing, isOnTap = false } = handover
    const exchange = this.startExchange?.(address)
    let answer: Success<T>
    try {
      answer = await this.receive<T>(send, !isOnTap, exchange).finally(() => {
        if (isOnTap) this.changes++
      })
    } catch (error) {
      const { code, message } = error instanceof BusinessError ? error : { code: undefined, message: '' }
      console.warn(address, error, code)
      const hasNoAnswer = isUnanswered({ code })
      if (code && !hasNoAnswer) exchange?.onRefusal(code, isOnTap)
      // A load that starts by itself says nothing about the network.
      const noAnswer = isOnTap ? NO_ANSWER : ''
      const failure = { msg: hasNoAnswer ? noAnswer : message, code } as Failure
      callback?.({ ...failure, code: failure.code ?? ApiErrorCode.REFUSED })
      if (isThrowing) throw hasNoAnswer && noAnswer ? new BusinessError(noAnswer) : error
      return failure
    }
    exchange?.onSuccess(answer)
    // Pages know absent members, and rows that are records.
    const cleaned = { ...answer, data: withoutNulls(answer.data) }
    callback?.(cleaned)
    return cleaned
  }

  private async receive<T>(send: () => Promise<Response>, isLoad: boolean, exchange?: Exchange) {
    const answer = this.sendUntilAnswered<T>(send, isLoad)
    const refusal = await answer.then(
      () => undefined,
      (error) => error.code,
    )
    if (exchange?.isForNobody(refusal)) throw new BusinessError('', ApiErrorCode.SENDER_GONE)
    return answer
  }

  /**
   * Without an answer the app looks for a host that gives one. A load is sent again if there is another way to the
   * service by then; what the user has just done may have arrived.
   */
  private async sendUntilAnswered<T>(send: () => Promise<Response>, isLoad: boolean): Promise<Success<T>> {
    const { ways } = this
    try {
      return await this.read<T>(await send())
    } catch (error) {
      if (error instanceof BusinessError && !isUnanswered(error)) throw error
      if (this.networkState !== 'none') {
        const check = this._checkApi()
        if (isLoad && ways === this.ways) await check
      }
      if (!isLoad || ways === this.ways) throw error
      return this.sendUntilAnswered(send, isLoad)
    }
  }

  private async read<T>(response: Response): Promise<Success<T>> {
    learnServiceTime(response)
    if (!response.ok) throw new BusinessError('请求失败', ApiErrorCode.REQUEST_FAILED, 'REQUEST')
    const answer: (Omit<Success<T>, 'code'> & { code: number | string }) | null = await response.json().catch(() => {
      throw new BusinessError('数据解析错误', ApiErrorCode.REQUEST_FAILED, 'REQUEST')
    })
    if (!answer) throw new Error('返回数据有误')
    const code = Number.parseInt(String(answer.code), 10)
    if (code === ApiErrorCode.SUCCESS) return { ...answer, code }
    throw new BusinessError(answer.msg || (EXPLAINED.includes(code) ? '' : NO_REASON), code || undefined)
  }

  // Start and hosts

  private async initialize() {
    network.subscribe((state) => {
      this.networkState = state
      if (state !== 'none') this.ways++
    })
    const [uuid, host, version] = await Promise.all([
      readDeviceId(),
      storage.getItem(API_HOST_KEY).catch(() => null),
      readVersion(),
    ])
    if (identity.hasId) this._uuid = uuid
    // Another version of the app may have left one that is none of ours.
    if (host === API_HOST_1) this._host = host
    // The phone's HTTP client knows the app's requests by this name: see plugins/HttpClient.kt.
    this.headers = identity.toHeaders(`PQOApp/${version}.${INNER_VERSION}/android`)
    await this._checkApi2()
  }

  /** Looks for a host that answers, once for all requests that have failed meanwhile. */
  _checkApi() {
    if (this._isCheckingApi) return this.check
    this._isCheckingApi = true
    this.check = this._checkApi2().finally(() => {
      this._isCheckingApi = false
    })
    return this.check
  }

  /** Asks both hosts at once; the first one wins whenever it answers. */
  private async _checkApi2() {
    const probes = [API_HOST, API_HOST_1].map((host) => ({ host, answers: this.probe(host) }))
    for (const { host, answers } of probes) if (await answers) return this._setHost(host)
  }

  private async probe(host: string) {
    try {
      const query = await this.sign(this.mergeBaseParam({}))
      const signal = AbortSignal.timeout(PROBE_TIMEOUT)
      return (await this.fetch(`${host}/sign/getAllTask?${query}`, { signal })).ok
    } catch {
      return false
    }
  }

  private _setHost(host: string) {
    if (host === this._host) return
    this._host = host
    this.ways++
    storage.setItem(API_HOST_KEY, host).catch(() => {})
    analyseModule.trackEventWithMap('change_host_api', { host })
  }
}

/** Made once for each installation. When it cannot be read, this run gets one of its own. */
async function readDeviceId() {
  try {
    const stored = await storage.getItem(DEVICE_ID_KEY)
    if (stored) return stored
  } catch {
    return identity.createId()
  }
  const id = identity.createId()
  storage.setItem(DEVICE_ID_KEY, id).catch(() => {})
  return id
}

async function readVersion() {
  try {
    return await deviceUtil.getVersion()
  } catch {
    return ''
  }
}

export const http = new HttpClient()
