// In development parts of the app are replaced while it runs, and `import()` counts on that.
import 'expo/src/async-require/setup';
// Lets `import()` load a part of the app when it is first needed.
import 'expo/src/async-require';
