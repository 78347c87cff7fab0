module.exports = (api) => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    // Jest runs modules of the older kind, which can't import() newer ones.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  }
}
