package com.orva.phone

import android.annotation.SuppressLint
import android.content.Context
import android.os.Build
import android.os.Handler
import android.os.Looper
import android.os.PowerManager
import android.telephony.PhoneStateListener
import android.telephony.TelephonyCallback
import android.telephony.TelephonyManager
import androidx.annotation.RequiresApi
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val CALL_STATE_EVENT = "onCallState"

/** Reports the raw call state, switches the proximity sensor and forgets the launch intent. Its fields belong to the main thread. */
class OrvaPhoneModule : Module() {
  private var stopCallState: (() -> Unit)? = null
  private var proximityLock: PowerManager.WakeLock? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("OrvaPhone")

    Events(CALL_STATE_EVENT)

    AsyncFunction("setCallStateEnabled") { enabled: Boolean ->
      setCallStateEnabled(enabled)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("setProximityEnabled") { enabled: Boolean ->
      setProximityEnabled(enabled)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("forgetLaunchIntent") {
      appContext.currentActivity?.let(ActivityIntents::forget)
    }.runOnQueue(Queues.MAIN)

    OnDestroy {
      Handler(Looper.getMainLooper()).post {
        setCallStateEnabled(false)
        setProximityEnabled(false)
      }
    }
  }

  private fun setCallStateEnabled(enabled: Boolean) {
    if (!enabled) {
      stopCallState?.invoke()
      stopCallState = null
      return
    }
    if (stopCallState != null) return
    val telephony = context.getSystemService(TelephonyManager::class.java) ?: return
    val report: (Int) -> Unit = { state -> sendEvent(CALL_STATE_EVENT, mapOf("state" to state)) }
    stopCallState = try {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) {
        CallStateCallback(report).register(context, telephony)
      } else {
        listenBeforeAndroid12(telephony, report)
      }
    } catch (denied: SecurityException) {
      // Android 12 and later need READ_PHONE_STATE. The caller tries again after it has asked for it.
      null
    }
  }

  // The lock is held for as long as a recording plays, so it has no timeout.
  @SuppressLint("WakelockTimeout")
  private fun setProximityEnabled(enabled: Boolean) {
    if (!enabled) {
      proximityLock?.release()
      proximityLock = null
      return
    }
    if (proximityLock != null) return
    val power = context.getSystemService(PowerManager::class.java) ?: return
    if (!power.isWakeLockLevelSupported(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK)) return
    val lock = power.newWakeLock(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK, "orva:proximity")
    lock.acquire()
    proximityLock = lock
  }
}

// Android holds both kinds of listener weakly: the returned stop function keeps them alive.

@RequiresApi(Build.VERSION_CODES.S)
private class CallStateCallback(private val report: (Int) -> Unit) :
  TelephonyCallback(), TelephonyCallback.CallStateListener {
  override fun onCallStateChanged(state: Int) {
    report(state)
  }

  fun register(context: Context, telephony: TelephonyManager): () -> Unit {
    telephony.registerTelephonyCallback(context.mainExecutor, this)
    return { telephony.unregisterTelephonyCallback(this) }
  }
}

@Suppress("DEPRECATION", "OVERRIDE_DEPRECATION")
private fun listenBeforeAndroid12(telephony: TelephonyManager, report: (Int) -> Unit): () -> Unit {
  val listener = object : PhoneStateListener() {
    override fun onCallStateChanged(state: Int, phoneNumber: String?) {
      report(state)
    }
  }
  telephony.listen(listener, PhoneStateListener.LISTEN_CALL_STATE)
  return { telephony.listen(listener, PhoneStateListener.LISTEN_NONE) }
}
