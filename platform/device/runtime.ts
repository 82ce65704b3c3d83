// Needed by `import()` in development, for hot reloading.
import 'expo/src/async-require/setup';
// Makes `import()` load chunks on demand.
import 'expo/src/async-require';
