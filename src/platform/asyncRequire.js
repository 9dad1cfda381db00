// What `import()` becomes, see metro.config.js.
const asyncRequire = require('expo/internal/async-require-module');

let shared;

/**
 * In the browser the code that several screens share is a script of its own. The page only fetches it,
 * and it runs when the first screen asks for it: so starting takes no longer when there are more screens.
 */
function loadShared() {
  const link = document.querySelector('link[rel=preload][href*=__common]');
  if (!link) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = link.href;
    script.onload = resolve;
    script.onerror = () => {
      script.remove();
      shared = undefined;
      reject(new Error(`${link.href} could not be loaded`));
    };
    document.head.append(script);
  });
}

const afterShared = (...wanted) => (shared ??= loadShared()).then(() => asyncRequire(...wanted));

module.exports = process.env.EXPO_OS === 'web' ? Object.assign(afterShared, asyncRequire) : asyncRequire;
