module.exports = (api) => ({
  // The build fails for a component or hook that React Compiler can't memoize, unless it contains 'use no memo'.
  presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]],
  // Metro handles `import()` itself; for tests it is compiled to what Node.js supports.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
