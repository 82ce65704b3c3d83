/* Ends a program when its parent process ends. Preload it in a program that has an IPC channel to its parent. */

process.on('disconnect', () => process.exit());
// The channel must not keep a finished program running.
process.channel?.unref();
