// Adds functions that Android's script engine lacks: URLs, text decoders and `import()`.
import 'expo';
