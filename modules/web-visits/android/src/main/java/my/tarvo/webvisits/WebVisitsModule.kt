package my.tarvo.webvisits

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebVisitsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebVisits")

    AsyncFunction("forget") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      CookieManager.getInstance().removeAllCookies { promise.resolve() }
    }.runOnQueue(Queues.MAIN)

    View(CaptureGuard::class) {
      Prop("host") { view, host: String? ->
        view.host = host
      }
    }
  }
}
