// Needed by `import()` in development, where parts of the app are replaced while it runs.
import 'expo/src/async-require/setup';
// Makes `import()` load parts of the app when they are first needed.
import 'expo/src/async-require';
