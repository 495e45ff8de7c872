const expoImport = require('expo/internal/async-require-module');

/** What several screens share: the page names it, see `scripts/prepare.mjs`. */
let shared;

function loadShared() {
  const links = [...document.querySelectorAll('link[rel=prefetch][as=script]')];
  shared ??= Promise.all(links.map(({ href }) => globalThis.__loadBundleAsync(href))).catch((error) => {
    // The next one tries again.
    shared = undefined;
    throw error;
  });
  return shared;
}

const browserImport = (...args) => loadShared().then(() => expoImport(...args));

/** Runs in place of every `import()`, see `metro.config.js`. */
module.exports = process.env.EXPO_OS === 'web' && !__DEV__ ? Object.assign(browserImport, expoImport) : expoImport;
