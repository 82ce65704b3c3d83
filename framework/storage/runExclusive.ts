const lastTasks = new Map<string, Promise<unknown>>();

/**
 * Runs the tasks of one key one after another, so that no task overwrites the result of another. A task that fails does
 * not stop the next one. A task must not wait for another task of its own key, or both wait forever.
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
