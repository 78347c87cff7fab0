import { AppState } from 'react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { analyseModule } from '@/core/errors/analyseModule'
import { ApiErrorCode, type FailureCode } from '@/core/errors/apiErrorCode'
import { BusinessError } from '@/core/errors/BusinessError'
import { API_HOST, API_HOST_1, INNER_VERSION } from '@/core/router/hosts'
import { url } from '@/core/router/url'
import { getServerTimestamp, syncServerTime } from '@/core/util/serverTime'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { deviceIdentity } from '@/platform/deviceIdentity'
import { storage } from '@/platform/storage'
import { buildParam } from './buildParam'
import { getEncryptToken } from './encryptToken'
import { normalizeData } from './normalizeData'

const DEVICE_ID_KEY = 'pqo_uuid_for_login'
const API_HOST_KEY = 'pqo_api_host'
const HOST_CHECK_TIMEOUT_MS = 3000
/**
 * A request fails after this time without a response. The server may still have processed it. The timeouts for
 * API requests in plugins/HttpClient.kt must be shorter.
 */
const RESPONSE_TIMEOUT_MS = 15_000
const NETWORK_ERROR_TEXT = '当前网络存在异常'
/** Shown if the server rejects a request without saying why. */
const DEFAULT_ERROR_TEXT = '操作失败，请稍后重试'
/**
 * For these error codes, the app opens the login page or the page for blocked accounts. So they need no default
 * message.
 */
const CODES_THAT_OPEN_A_PAGE: readonly number[] = [ApiErrorCode.LOGIN_REQUIRED, ApiErrorCode.APPEAL_REQUIRED]
/**
 * Delay before asking the server whether the user has completed a task, such as liking a recipe. The server needs a
 * moment until it counts the task as done.
 */
const TASK_NOTICE_DELAY_MS = 500

export interface Success<T> {
  code: typeof ApiErrorCode.SUCCESS
  msg: string
  /** Null if the endpoint returns no data. `T` must include null for such endpoints. */
  data: T
  /** Notices for the user, e.g. about a completed task. The app shows only the first one. */
  remindPoint?: { data?: { remindType: number | string; text: string }[] }
}

interface Failure {
  /** Undefined if no response arrived. */
  code?: FailureCode
  /** Error message for the user. Empty if the user doesn't need to see one. */
  msg: string
  data?: undefined
}

export type ApiResponse<T = unknown> = Success<T> | Failure

/**
 * Returns true if no response arrived, or if it couldn't be read. The server may still have processed the request. If
 * it must not be processed twice, use `sendOnce`.
 */
export const isResponseMissing = (response: { code?: number }): response is Failure =>
  response.code === undefined || response.code === ApiErrorCode.REQUEST_FAILED

export type ResponseCallback<T> = (answer: ApiResponse<T>) => void

interface RequestOptions<T> {
  callback?: ResponseCallback<T>
  /** Throw an error if the request fails, instead of resolving to the failure. */
  isThrowing?: boolean
  /**
   * Whether a tap of the user caused the request. Otherwise, network errors have no message, so that the user doesn't
   * see them.
   */
  isOnTap?: boolean
}

/** Called with the outcome of one request, e.g. to show a notice or to open the login page. */
export interface RequestCallbacks {
  /**
   * Returns true to discard the response, e.g. because another user has logged in since the request was sent. Gets the
   * error code if the server has rejected the request.
   */
  shouldIgnoreResponse(errorCode?: number): boolean
  /** Gets the response as the server has sent it, before `normalizeData`. */
  onSuccess(response: Success<unknown>): void
  /** Called with the error code if the server rejects the request, but not if there was no response. */
  onRejected(code: number, isOnTap: boolean): void
}

/** Sends all requests to the server's API, except for file uploads. */
export class HttpClient {
  _host: string = API_HOST
  _uuid = ''
  _isCheckingApi = false

  private headers: Record<string, string> = {}
  private check = Promise.resolve()
  /**
   * Incremented when the API host or the network connection changes, and when the user returns to the app. If a page's
   * GET request was sent before such a change and fails, it is repeated.
   */
  private connectionVersion = 0
  private networkState = ''
  /** Set by `setRequestCallbacks`. Public because file uploads need it, too: they don't go through this client. */
  createRequestCallbacks?: (address: string) => RequestCallbacks
  private ready?: Promise<void>

  /**
   * Reads the device id, and looks for an API host that responds. Each request calls this first, but only the first
   * call does something.
   */
  start() {
    this.ready ??= this.initialize()
    return this.ready
  }

  /** `createCallbacks` is called before each request, with the URL without its query. */
  setRequestCallbacks(createCallbacks: (address: string) => RequestCallbacks) {
    this.createRequestCallbacks = createCallbacks
  }

  /**
   * Sends a GET request, always to the current API host, even if the address names another one.
   * Resolves to the response or the failure. With `isThrowing` it rejects if the request fails. The callback is called
   * in any case.
   */
  get = async <T = unknown>(
    address: string,
    params?: object | ResponseCallback<T> | null,
    callback?: ResponseCallback<T>,
    isThrowing?: boolean,
    isOnTap?: boolean,
  ): Promise<ApiResponse<T>> => {
    if (typeof params === 'function') return this.get(address, {}, params as ResponseCallback<T>, isThrowing)
    await this.start()
    const { originpathname, search } = url.toInfo(address)
    const send = async () => {
      const query = await this.sign(this.mergeBaseParam({ ...search, ...params }))
      return this.fetch(`${this._host}${originpathname}?${query}`)
    }
    return this.request(this._host + originpathname, send, { callback, isThrowing, isOnTap })
  }

  /**
   * Sends a GET request that a tap of the user has caused. If the network fails, the returned failure has an error
   * message, unlike with `get`.
   */
  getOnTap = async <T = unknown>(address: string, params?: object | null) =>
    this.get<T>(address, params, undefined, false, true)

  /**
   * Sends a POST request to the API, or to the host in the address if there is one. If the network fails, the returned
   * failure has an error message.
   */
  post = async <T = unknown>(
    address: string,
    body?: object | null,
    callback?: ResponseCallback<T>,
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
    return this.request(target.split('?')[0], send, { callback, isThrowing, isOnTap: true })
  }

  getHost() {
    return this._host
  }

  /** Whether the phone reports that it has no connection. Requests can't reach the server then. */
  get isOffline() {
    return this.networkState === 'none'
  }

  getUrl(path: string, params: object) {
    const address = path.startsWith('http') ? path : this._host + path
    return `${address}${address.includes('?') ? '&' : '?'}${buildParam(params)}`
  }

  mergeBaseParam(params: object) {
    return { ...params, _android: true, uuid: this._uuid, timestamp: getServerTimestamp() }
  }

  /**
   * Loads notices about tasks that the user has just completed. The server adds them to any response, so it doesn't
   * matter which endpoint is called.
   */
  tryFetchRemind() {
    setTimeout(() => this.get('/sign/getAllTask'), TASK_NOTICE_DELAY_MS)
  }

  private fetch(address: string, { headers, ...options }: RequestInit = {}) {
    const signal = AbortSignal.timeout(RESPONSE_TIMEOUT_MS)
    return fetch(address, { signal, ...options, credentials: 'include', headers: { ...headers, ...this.headers } })
  }

  private async sign(params: object) {
    return `${buildParam(params)}csrfToken=${await getEncryptToken(params)}`
  }

  private async request<T>(
    address: string,
    send: () => Promise<Response>,
    options: RequestOptions<T>,
  ): Promise<ApiResponse<T>> {
    const { callback, isThrowing, isOnTap = false } = options
    const callbacks = this.createRequestCallbacks?.(address)
    let response: Success<T>
    try {
      response = await this.receive<T>(send, !isOnTap, callbacks)
    } catch (error) {
      const { code, message } = error instanceof BusinessError ? error : { code: undefined, message: '' }
      console.warn(address, error, code)
      const hasNoResponse = isResponseMissing({ code })
      if (code && !hasNoResponse) callbacks?.onRejected(code, isOnTap)
      // Requests that a page sends by itself don't show network errors.
      const networkError = isOnTap ? NETWORK_ERROR_TEXT : ''
      const failure = { msg: hasNoResponse ? networkError : message, code } as Failure
      callback?.({ ...failure, code: failure.code ?? ApiErrorCode.REFUSED })
      if (isThrowing) throw hasNoResponse && networkError ? new BusinessError(networkError) : error
      return failure
    }
    callbacks?.onSuccess(response)
    // If the response has no data at all, use null: callers take undefined for a failed request.
    const normalized = { ...response, data: normalizeData(response.data ?? null) as T }
    callback?.(normalized)
    return normalized
  }

  private async receive<T>(send: () => Promise<Response>, isLoad: boolean, callbacks?: RequestCallbacks) {
    const result = this.sendWithRetry<T>(send, isLoad)
    const errorCode = await result.then(
      () => undefined,
      (error) => error.code,
    )
    if (callbacks?.shouldIgnoreResponse(errorCode)) throw new BusinessError('', ApiErrorCode.SENDER_LOGGED_OUT)
    return result
  }

  /**
   * If no response arrives, looks for an API host that responds. Then:
   * - A request that a page has sent by itself (`isLoad`) is repeated if the host or the network connection has
   *   changed, or if the app was in the background, where phones interrupt requests.
   * - The request of a user action is never repeated: the server may already have processed it.
   */
  private async sendWithRetry<T>(send: () => Promise<Response>, isLoad: boolean): Promise<Success<T>> {
    const { connectionVersion } = this
    try {
      return await this.read<T>(await send())
    } catch (error) {
      if (error instanceof BusinessError && !isResponseMissing(error)) throw error
      if (isLoad) await waitForForeground()
      if (this.networkState !== 'none') {
        const check = this._checkApi()
        if (isLoad && connectionVersion === this.connectionVersion) await check
      }
      if (!isLoad || connectionVersion === this.connectionVersion) throw error
      return this.sendWithRetry(send, isLoad)
    }
  }

  private async read<T>(response: Response): Promise<Success<T>> {
    syncServerTime(response)
    if (!response.ok) throw new BusinessError('请求失败', ApiErrorCode.REQUEST_FAILED, 'REQUEST')
    const body: (Omit<Success<T>, 'code'> & { code: number | string }) | null = await response.json().catch(() => {
      throw new BusinessError('数据解析错误', ApiErrorCode.REQUEST_FAILED, 'REQUEST')
    })
    if (!body) throw new Error('返回数据有误')
    const code = Number.parseInt(String(body.code), 10)
    if (code === ApiErrorCode.SUCCESS) return { ...body, code }
    throw new BusinessError(
      body.msg || (CODES_THAT_OPEN_A_PAGE.includes(code) ? '' : DEFAULT_ERROR_TEXT),
      code || undefined,
    )
  }

  private async initialize() {
    connectionMonitor.subscribe((state) => {
      this.networkState = state
      if (state !== 'none') this.connectionVersion++
    })
    AppState.addEventListener('change', (state) => {
      if (state === 'active') this.connectionVersion++
    })
    const [uuid, host, version] = await Promise.all([
      readDeviceId(),
      storage.getItem(API_HOST_KEY).catch(() => null),
      readAppVersion(),
    ])
    if (deviceIdentity.hasId) this._uuid = uuid
    // Ignore any other stored host: it's from a version of the app that used a different server.
    if (host === API_HOST_1) this._host = host
    // The native HTTP client recognizes API requests by this user agent, see plugins/HttpClient.kt.
    this.headers = deviceIdentity.toHeaders(`PQOApp/${version}.${INNER_VERSION}/android`)
    await this._checkApi2()
  }

  /** Looks for an API host that responds. Requests that fail in the meantime wait for the same check. */
  _checkApi() {
    if (this._isCheckingApi) return this.check
    this._isCheckingApi = true
    this.check = this._checkApi2().finally(() => {
      this._isCheckingApi = false
    })
    return this.check
  }

  /**
   * Checks the main API host and its fallback at the same time. If the main host responds, it's used, even if the
   * fallback is faster.
   */
  private async _checkApi2() {
    const probes = [API_HOST, API_HOST_1].map((host) => ({ host, isAvailable: this.isHostAvailable(host) }))
    for (const { host, isAvailable } of probes) if (await isAvailable) return this._setHost(host)
  }

  private async isHostAvailable(host: string) {
    try {
      const query = await this.sign(this.mergeBaseParam({}))
      const signal = AbortSignal.timeout(HOST_CHECK_TIMEOUT_MS)
      return (await this.fetch(`${host}/sign/getAllTask?${query}`, { signal })).ok
    } catch {
      return false
    }
  }

  private _setHost(host: string) {
    if (host === this._host) return
    this._host = host
    this.connectionVersion++
    storage.setItem(API_HOST_KEY, host).catch(() => {})
    analyseModule.trackEventWithMap('change_host_api', { host })
  }
}

const waitForForeground = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState !== 'background') return resolve()
    const returning = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return
      returning.remove()
      resolve()
    })
  })

/**
 * Returns the id of this installation, which is created on the first start. If storage can't be read, returns a
 * temporary id and keeps the stored one.
 */
async function readDeviceId() {
  try {
    const stored = await storage.getItem(DEVICE_ID_KEY)
    if (stored) return stored
  } catch {
    return deviceIdentity.createId()
  }
  const id = deviceIdentity.createId()
  storage.setItem(DEVICE_ID_KEY, id).catch(() => {})
  return id
}

async function readAppVersion() {
  try {
    return await deviceUtil.getVersion()
  } catch {
    return ''
  }
}

export const http = new HttpClient()
