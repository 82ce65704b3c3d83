/** Ends a program when its parent process ends. It is loaded before a program that has a channel to its parent. */

process.on('disconnect', () => process.exit());
// The channel must not keep a finished program running.
process.channel?.unref();
