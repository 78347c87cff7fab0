package com.panquo.app

import android.app.Application
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import com.facebook.react.ReactApplication

/** Tells the app that the headphones are gone. Its videos would go on aloud: their package doesn't pause them. */
object Headphones : BroadcastReceiver() {
  fun watch(app: Application) {
    app.registerReceiver(this, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
  }

  override fun onReceive(context: Context, intent: Intent) {
    val app = context.applicationContext as ReactApplication
    app.reactHost?.currentReactContext?.emitDeviceEvent("headphonesGone")
  }
}
