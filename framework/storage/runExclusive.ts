const lastTasks = new Map<string, Promise<unknown>>();

/**
 * Runs the tasks with the same key one after another, so that none overwrites the result of another. A failed task does
 * not block the next one. A task must not wait for another with the same key, which would be a deadlock.
 */
export function runExclusive<T>(key: string, task: () => T | Promise<T>): Promise<T> {
  const runTask = async () => task();
  const run = (lastTasks.get(key) ?? Promise.resolve()).then(runTask, runTask);
  lastTasks.set(key, run);
  const forget = () => {
    if (lastTasks.get(key) === run) lastTasks.delete(key);
  };
  run.then(forget, forget);
  return run;
}
