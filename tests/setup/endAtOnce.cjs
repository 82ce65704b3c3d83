// Lets a worker end at once when its tests are done, since Jest soon suspects something left open: a busy machine needs
// longer to answer what a closed app has asked last, and to free the memory of whole-app tests piece by piece.
const freeNothing = () => process.on('exit', (code) => process.reallyExit(code));

if (process.argv[1]?.endsWith('processChild.js')) {
  // Jest's way to tell a worker that there is nothing more to do.
  process.on('removeListener', (name) => {
    if (name !== 'message') return;
    // Comes after what others do on exit, such as ending the browser of the worker's tests.
    freeNothing();
    process.exit();
  });
} else {
  freeNothing();
}
