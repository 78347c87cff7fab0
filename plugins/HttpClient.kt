package com.panquo.app

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.net.Inet6Address
import java.net.InetAddress
import java.net.Socket
import java.util.concurrent.TimeUnit.MINUTES
import java.util.concurrent.TimeUnit.SECONDS
import javax.net.SocketFactory
import okhttp3.ConnectionPool
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** Creates the HTTP clients that send the app's requests and load its pictures. */
object HttpClient : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient {
    // Close connections that have been idle for a minute. Routers may silently drop connections that are idle for
    // longer, and a picture requested over a dropped connection would only fail after a long timeout.
    val connections = ConnectionPool(5, 1, MINUTES)
    return OkHttpClientProvider.createClientBuilder()
      .connectionPool(connections)
      .dns(Ipv4First)
      .socketFactory(SmallBufferSockets)
      // Android retries to connect after 1, 3 and 7 s. A timeout of 8 s leaves time to try the server's next IP address
      // before the app's own timeout of 15 s.
      .connectTimeout(8, SECONDS)
      .addInterceptor(RequestInterceptor(connections))
      .build()
  }
}

/** Tries IPv4 addresses first, because some networks return IPv6 addresses that can't be reached. */
private object Ipv4First : Dns {
  override fun lookup(hostname: String) = Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/**
 * Creates sockets with a small send buffer. By default, Android may buffer megabytes of an upload at once and report no
 * progress until they are sent. Over a slow connection, the app would then abort the upload, because it seems to be
 * stuck.
 */
private object SmallBufferSockets : SocketFactory() {
  private fun limit(socket: Socket) = socket.apply { sendBufferSize = 128 * 1024 }

  override fun createSocket() = limit(Socket())
  override fun createSocket(host: String, port: Int) = limit(Socket(host, port))
  override fun createSocket(host: InetAddress, port: Int) = limit(Socket(host, port))
  override fun createSocket(host: String, port: Int, localHost: InetAddress, localPort: Int) =
    limit(Socket(host, port, localHost, localPort))
  override fun createSocket(host: InetAddress, port: Int, localHost: InetAddress, localPort: Int) =
    limit(Socket(host, port, localHost, localPort))
}

private class RequestInterceptor(private val connections: ConnectionPool) : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    // API requests have the User-Agent that http.ts sets, and WebSockets have an Upgrade header. All other requests
    // load or upload files.
    val isFile = !request.header("User-Agent").orEmpty().startsWith("PQOApp/") && request.header("Upgrade") == null
    val body = request.body
    if (body == null) {
      val limited = if (isFile) chain.withLongTimeouts() else chain.withReadTimeout(READ_TIMEOUT_SECONDS, SECONDS)
      return limited.proceed(request)
    }
    // Use a new connection: an idle one may be dead, and requests with a body are sent only once.
    connections.evictAll()
    // Connecting may take long while other uploads use the whole bandwidth. A timeout of 25 s leaves time to try the
    // server's next IP address before the app aborts the upload after 30 s without progress.
    val sender = if (isFile) chain.withConnectTimeout(25, SECONDS) else chain
    return sender.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

/**
 * Read timeout of API requests in seconds. It must be shorter than the app's own timeout of 15 s: only after a read
 * timeout does OkHttp check whether the connection still works. Otherwise it would send later requests over a dead
 * connection, too.
 */
private const val READ_TIMEOUT_SECONDS = 14

/**
 * Sets longer timeouts for pictures, so that they still load after a short break of the network. After a break of half
 * a minute, the network may take as long again to recover, and Android's next attempt to connect comes only after 31 or
 * 35 seconds.
 */
private fun Interceptor.Chain.withLongTimeouts() = withConnectTimeout(40, SECONDS).withReadTimeout(60, SECONDS)

/**
 * A request body that is sent only once. If the connection breaks before the response arrives, OkHttp would otherwise
 * repeat the request by itself. The server may have processed the first request already, and would e.g. create an order
 * twice. The app checks for that before it sends a request again.
 */
private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
