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

/** Makes the clients that send the app's requests and load its pictures. */
object HttpClient : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient {
    // A router on the way may have forgotten what has rested for longer, and a picture would wait long for it.
    val connections = ConnectionPool(5, 1, MINUTES)
    return OkHttpClientProvider.createClientBuilder()
      .connectionPool(connections)
      .dns(Ipv4First)
      .socketFactory(Sockets)
      // The phone tries again after 1, 3 and 7 s. This leaves time for a second address before the app gives up.
      .connectTimeout(8, SECONDS)
      .addInterceptor(Sender(connections))
      .build()
  }
}

/** Some networks give IPv6 addresses that lead nowhere. */
private object Ipv4First : Dns {
  override fun lookup(hostname: String) = Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/**
 * A phone may take megabytes at once for its line, and then tell nothing until they are sent: over a slow line the app
 * would give up its uploads.
 */
private object Sockets : SocketFactory() {
  private fun limit(socket: Socket) = socket.apply { sendBufferSize = 128 * 1024 }

  override fun createSocket() = limit(Socket())
  override fun createSocket(host: String, port: Int) = limit(Socket(host, port))
  override fun createSocket(host: InetAddress, port: Int) = limit(Socket(host, port))
  override fun createSocket(host: String, port: Int, localHost: InetAddress, localPort: Int) =
    limit(Socket(host, port, localHost, localPort))
  override fun createSocket(host: InetAddress, port: Int, localHost: InetAddress, localPort: Int) =
    limit(Socket(host, port, localHost, localPort))
}

private class Sender(private val connections: ConnectionPool) : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    // The app's requests have this name from http.ts, and its sockets ask for an upgrade. The rest are files.
    val isFile = !request.header("User-Agent").orEmpty().startsWith("PQOApp/") && request.header("Upgrade") == null
    val body = request.body
    if (body == null) {
      val limited = if (isFile) chain.withPatience() else chain.withReadTimeout(LONGEST_SILENCE, SECONDS)
      return limited.proceed(request)
    }
    // There is no second try, and a connection that has rested may be dead.
    connections.evictAll()
    // Other uploads may fill the line. This leaves time for a second address before the app gives up.
    val sender = if (isFile) chain.withConnectTimeout(25, SECONDS) else chain
    return sender.proceed(request.newBuilder().method(request.method, SentOnce(body)).build())
  }
}

/**
 * In seconds, and just less than the app waits. After such a silence the client tests the connection: a dead one would
 * take all later requests, too.
 */
private const val LONGEST_SILENCE = 14

/**
 * For a picture, which stays away once it has failed. After a break of half a minute the line itself may need as long
 * again, and the phone makes its next attempt at a connection after 31 or 35 s.
 */
private fun Interceptor.Chain.withPatience() = withConnectTimeout(40, SECONDS).withReadTimeout(60, SECONDS)

/**
 * When the line breaks before the answer, the client would send it again by itself. The service may have acted already,
 * and an order would be there twice: the app looks first.
 */
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
