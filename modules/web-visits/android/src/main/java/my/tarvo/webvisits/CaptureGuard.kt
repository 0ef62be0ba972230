package my.tarvo.webvisits

import android.content.Context
import android.graphics.Bitmap
import android.view.View
import android.view.ViewGroup
import android.webkit.PermissionRequest
import com.facebook.react.views.view.ReactViewGroup
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView

/** Holds a web view, whose pages get the camera and the microphone at this host alone, or nowhere. */
class CaptureGuard(context: Context) : ReactViewGroup(context) {
  var host: String? = null

  override fun onAttachedToWindow() {
    super.onAttachedToWindow()
    // The web view is in its place a moment later, long before its page is there.
    post { guard(this) }
  }

  private fun guard(view: View) {
    if (view is RNCWebView) {
      view.webChromeClient = Client(view)
    } else if (view is ViewGroup) {
      for (at in 0 until view.childCount) guard(view.getChildAt(at))
    }
  }

  /** As the web view's library sets it, but for the one question. */
  private inner class Client(webView: RNCWebView) : RNCWebChromeClient(webView) {
    init {
      setHasOnOpenWindowEvent(true)
    }

    override fun getDefaultVideoPoster(): Bitmap = Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)

    override fun onPermissionRequest(request: PermissionRequest) {
      if (host != null && request.origin.host == host) super.onPermissionRequest(request) else request.deny()
    }
  }
}
