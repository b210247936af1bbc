package com.orva.phone

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactApplication

private const val PUSH_MESSAGE_ID = "google.message_id"
private const val PLAY_SERVICES = "com.google.android.gms"

/** `MainActivity` hands over each intent before any package reads it. `plugins/withCheckedIntents.js` adds the calls. */
object ActivityIntents {
  /** Android starts a recreated activity with its first intent, which the app has followed already. */
  fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    val isFromHistory = (activity.intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) forget(activity)
    else dropForgedPush(activity, activity.intent)
  }

  /** React Native drops a link that reaches an activity before its scripts run. It becomes the launch link instead. */
  fun onNewIntent(activity: Activity, intent: Intent) {
    dropForgedPush(activity, intent)
    val host = (activity.application as ReactApplication).reactHost
    if (host?.currentReactContext == null) activity.intent = intent
  }

  fun forget(activity: Activity) {
    activity.intent = Intent(Intent.ACTION_MAIN)
  }

  /** expo-notifications takes any intent with a message id for a tapped push, and every app can send one. */
  private fun dropForgedPush(activity: Activity, intent: Intent) {
    // `activity.referrer` prefers these, which the sender writes, to the sender's package as the system knows it.
    intent.removeExtra(Intent.EXTRA_REFERRER)
    intent.removeExtra(Intent.EXTRA_REFERRER_NAME)
    // A notification counts as sent by the app that posted it. Play services may post pushes in this app's name.
    val sender = activity.referrer?.host
    if (sender != activity.packageName && sender != PLAY_SERVICES) intent.removeExtra(PUSH_MESSAGE_ID)
  }
}
