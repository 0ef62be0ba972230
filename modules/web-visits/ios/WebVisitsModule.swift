import ExpoModulesCore
import WebKit

public class WebVisitsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebVisits")

    AsyncFunction("forget") { (promise: Promise) in
      WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      ) {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
