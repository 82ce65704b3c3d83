import { runInNewContext } from 'node:vm';

const { defineWhenNeeded } = require('./defineWhenNeeded');

type Module = { path: string; output: { type: string; data: { code: string } }[] };
type Graph = { dependencies: Map<string, Module> };

const names = ['index', 'home', 'bag'];
const define = (name: string) => `define('${name}');`;

/** Writes a bundle as the bundler does: a line for each module. */
function serialize(_entry: string, preModules: Module[], { dependencies }: Graph) {
  return [...preModules, ...dependencies.values()].map(({ output }) => output[0]?.data.code).join('\n');
}

const write = (platform: string): string => {
  const toModule = (path: string) => ({
    path,
    output: [{ type: 'js/module', data: { code: define(path) } }],
  });
  const dependencies = new Map(names.map((name) => [name, toModule(name)]));
  // With `dev` on, the step would pass everything through, and the tests would see no change.
  const graph = { transformOptions: { dev: false, platform }, dependencies };
  return defineWhenNeeded(serialize)('index', [], graph, {
    // The ids are positions in `names`: 0 for index, 1 for home, 2 for bag.
    createModuleId: (name: string) => names.indexOf(name),
  });
};

test('a phone defines only the modules that it needs', () => {
  const defined: string[] = [];
  let defineModule = (_id: number) => {};
  runInNewContext(write('android'), {
    define: (name: string) => defined.push(name),
    // Running the bundle only hands over its `switch` function, which is kept to be called below.
    __registerSegment(_segment: number, definer: typeof defineModule) {
      defineModule = definer;
    },
  });
  expect(defined).toEqual([]);
  for (const id of [2, 0]) defineModule(id);
  // Id 2 enters the last case and id 0 the first. The `break` after index keeps it from running on
  // into home.
  expect(defined).toEqual(['bag', 'index']);
});

test("each module's code begins where the source map expects it", () => {
  // The first line opens the `switch` and belongs to no module.
  const lines = write('android').split('\n').slice(1);
  expect(lines.map((line, index) => line.indexOf(define(names[index] ?? '')))).toEqual([0, 0, 0]);
  expect(write('web')).toBe(names.map(define).join('\n'));
});
