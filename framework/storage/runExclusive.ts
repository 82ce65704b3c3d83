const lastTasks = new Map<string, Promise<unknown>>();

/**
 * Runs the tasks of one key one after another, so that none of them writes over what another has just written. A
 * task that fails lets the next one run. A task must not wait for another one of its own key.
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
