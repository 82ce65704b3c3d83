// Lets `import()` load a part of the app when it is first needed.
import 'expo/src/async-require';
