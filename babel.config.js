module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Metro loads `import()` itself; tests need it turned into what Node.js knows.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
