// Ends a worker when its tests are done, since Jest soon reports open handles: a busy machine needs longer to
// respond to the last requests of a closed app, and to free the memory of whole-app tests piece by piece.
const exitWithoutCleanup = () => process.on('exit', (code) => process.reallyExit(code));

if (process.argv[1]?.endsWith('processChild.js')) {
  // Jest removes this listener when a worker has nothing more to do.
  process.on('removeListener', (name) => {
    if (name !== 'message') return;
    // Registered after the other exit handlers, such as the one that closes the browser of the worker's tests.
    exitWithoutCleanup();
    process.exit();
  });
} else {
  exitWithoutCleanup();
}
