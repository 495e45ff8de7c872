import ExpoModulesCore

/// The user defaults of these names; "" is the default suite.
public class PreferenceSuitesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PreferenceSuites")

    AsyncFunction("getString") { (suite: String, key: String) -> String? in
      return read(suite, key) as? String
    }

    AsyncFunction("getInt") { (suite: String, key: String) -> Int? in
      return read(suite, key) as? Int
    }
  }
}

private func read(_ suite: String, _ key: String) -> Any? {
  let defaults = suite.isEmpty ? UserDefaults.standard : UserDefaults(suiteName: suite)
  return defaults?.object(forKey: key)
}
