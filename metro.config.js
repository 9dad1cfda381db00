const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Lets the browser build put off the code that screens share until one of them opens.
config.transformer.asyncRequireModulePath = `${__dirname}/src/platform/asyncRequire`;

// Browsers compile a function in parentheses at once, instead of reading it a second time when it is
// called. The app starts a tenth sooner.
config.transformer.minifierConfig.output.wrap_func_args = true;

// Builds hold the values of these variables, so what was prepared for others must not be used again.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion += JSON.stringify(settings.sort());
}

module.exports = config;
