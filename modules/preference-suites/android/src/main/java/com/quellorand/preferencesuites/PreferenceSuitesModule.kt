package com.quellorand.preferencesuites

import android.content.Context
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The shared preferences of these names. */
class PreferenceSuitesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PreferenceSuites")

    AsyncFunction("getString") { suite: String, key: String ->
      read(suite, key) as? String
    }

    AsyncFunction("getInt") { suite: String, key: String ->
      (read(suite, key) as? Number)?.toInt()
    }
  }

  private fun read(suite: String, key: String): Any? {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    return context.getSharedPreferences(suite, Context.MODE_PRIVATE).all[key]
  }
}
