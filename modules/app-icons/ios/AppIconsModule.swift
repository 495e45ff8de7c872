import ExpoModulesCore
import UIKit

/// The icons that stand as alternate ones in Info.plist, by their names there; nil is the app's own.
public class AppIconsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppIcons")

    AsyncFunction("supportsAlternateIcons") { () -> Bool in
      return UIApplication.shared.supportsAlternateIcons
    }.runOnQueue(.main)

    AsyncFunction("getAlternateIconName") { () -> String? in
      return UIApplication.shared.alternateIconName
    }.runOnQueue(.main)

    AsyncFunction("setAlternateIcon") { (name: String?, promise: Promise) in
      UIApplication.shared.setAlternateIconName(name) { error in
        if let error {
          promise.reject("ERR_APP_ICON", error.localizedDescription)
        } else {
          promise.resolve(nil)
        }
      }
    }.runOnQueue(.main)
  }
}
