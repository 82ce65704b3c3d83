type Module = { size: number; users: readonly (string | number)[] };

export type Group<M extends Module> = { modules: M[]; size: number; users: Set<string | number> };

const countMissing = (from: Set<unknown>, users: Set<unknown>): number =>
  [...users].filter((user) => !from.has(user)).length;

/** The size of the code that would be loaded without need if the two groups were one. */
const getWaste = (one: Group<Module>, other: Group<Module>): number =>
  one.size * countMissing(one.users, other.users) + other.size * countMissing(other.users, one.users);

function joinEqual<M extends Module>(modules: readonly M[]): Group<M>[] {
  const groups = new Map<string, Group<M>>();
  for (const module of modules) {
    const key = module.users.join();
    const group = groups.get(key) ?? { modules: [], size: 0, users: new Set(module.users) };
    group.modules.push(module);
    group.size += module.size;
    groups.set(key, group);
  }
  return [...groups.values()];
}

/** Groups the modules that the same parts of the app use. Groups below the least size join the most similar one. */
export function groupByUsers<M extends Module>(modules: readonly M[], leastSize: number): Group<M>[] {
  let groups = joinEqual(modules);
  while (true) {
    const [smallest, ...others] = groups.toSorted((one, other) => one.size - other.size);
    const [first] = others;
    if (!smallest || !first || smallest.size >= leastSize) return groups;
    const best = others.reduce(
      (held, other) => (getWaste(smallest, other) < getWaste(smallest, held) ? other : held),
      first,
    );
    best.modules.push(...smallest.modules);
    best.size += smallest.size;
    for (const user of smallest.users) best.users.add(user);
    groups = others;
  }
}

/**
 * Groups the modules by the first of the steps that needs them, as the app takes these steps in their order. All others
 * are grouped by their users.
 */
export function groupBySteps<M extends Module>(
  modules: readonly M[],
  steps: readonly (string | number)[],
  leastSize: number,
): Group<M>[] {
  const findStep = ({ users }: M) => steps.find((step) => users.includes(step));
  const inSteps = steps.flatMap((step) => {
    const found = modules.filter((module) => findStep(module) === step);
    const size = found.reduce((sum, module) => sum + module.size, 0);
    const users = new Set(found.flatMap((module) => module.users));
    return found.length > 0 ? [{ modules: found, size, users }] : [];
  });
  return [
    ...inSteps,
    ...groupByUsers(
      modules.filter((module) => findStep(module) === undefined),
      leastSize,
    ),
  ];
}
