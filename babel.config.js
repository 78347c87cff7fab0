module.exports = (api) => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    // Jest runs the code as CommonJS modules, where import() fails. This plugin compiles import() to require().
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  }
}
