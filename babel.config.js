module.exports = (api) => ({
  // The build fails at a component or hook that React Compiler can't memoise, unless it says 'use no memo'.
  presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]],
  // Metro loads `import()` itself; tests need it turned into what Node.js knows.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
