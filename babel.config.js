module.exports = api => {
  const test = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs CommonJS, where a screen's `import()` has to become a `require`.
    plugins: test ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
