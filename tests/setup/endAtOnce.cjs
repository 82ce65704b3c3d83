// Lets a worker end without freeing its memory piece by piece, which takes so long after whole-app tests that Jest
// suspects something left open.
process.on('exit', (code) => process.reallyExit(code));
