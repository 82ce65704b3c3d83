// The runtime that Android's own engine lacks: web-standard URLs, text decoders, `import()`.
import 'expo';
