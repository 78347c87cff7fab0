package com.panquo.app

import android.app.Application
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import com.facebook.react.ReactApplication

/**
 * Notifies the app when headphones are disconnected, so that it pauses its videos. Otherwise the sound would continue
 * on the phone's speaker, because expo-video doesn't pause by itself.
 */
object Headphones : BroadcastReceiver() {
  fun watch(app: Application) {
    app.registerReceiver(this, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
  }

  override fun onReceive(context: Context, intent: Intent) {
    val app = context.applicationContext as ReactApplication
    app.reactHost?.currentReactContext?.emitDeviceEvent("headphonesGone")
  }
}
