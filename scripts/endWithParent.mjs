/** Loaded before a program that was started with a channel to its parent: the program ends when the parent is gone. */

process.on('disconnect', () => process.exit());
// A program that has finished by itself need not wait for its parent.
process.channel?.unref();
