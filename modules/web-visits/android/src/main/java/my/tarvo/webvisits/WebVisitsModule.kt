package my.tarvo.webvisits

import android.webkit.CookieManager
import android.webkit.WebStorage
import androidx.webkit.WebStorageCompat
import androidx.webkit.WebViewFeature
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebVisitsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebVisits")

    AsyncFunction("forget") { promise: Promise ->
      forget(promise)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("forgetSite") { host: String, promise: Promise ->
      forgetSite(host, promise)
    }.runOnQueue(Queues.MAIN)

    View(CaptureGuard::class) {
      Prop("host") { view, host: String? ->
        view.host = host
      }
    }
  }

  private fun forget(promise: Promise) {
    WebStorage.getInstance().deleteAllData()
    CookieManager.getInstance().removeAllCookies { promise.resolve() }
  }

  /** An older web view can't tell the sites apart, so it forgets all of them. */
  private fun forgetSite(host: String, promise: Promise) {
    if (!WebViewFeature.isFeatureSupported(WebViewFeature.DELETE_BROWSING_DATA)) return forget(promise)
    WebStorageCompat.deleteBrowsingDataForSite(WebStorage.getInstance(), host) { promise.resolve() }
  }
}
