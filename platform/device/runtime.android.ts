// Polyfills that Hermes lacks: `URL`, text decoders and `import()`.
import 'expo';
