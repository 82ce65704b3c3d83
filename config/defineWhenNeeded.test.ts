import { runInNewContext } from 'node:vm';

const { defineWhenNeeded } = require('./defineWhenNeeded');

type Module = { path: string; output: { type: string; data: { code: string } }[] };
type Graph = { dependencies: Map<string, Module> };

const names = ['index', 'home', 'bag'];
const define = (name: string) => `define('${name}');`;
const runtime = '(function () {})()';

/** Writes a bundle like the bundler: a line for each module. */
function serialize(_entry: string, preModules: Module[], { dependencies }: Graph) {
  return [...preModules, ...dependencies.values()].map(({ output }) => output[0]?.data.code).join('\n');
}

const write = (platform: string, modulesOnly = false): string => {
  const toModule = (path: string, code: string) => ({
    path,
    output: [{ type: 'js/module', data: { code } }],
  });
  const dependencies = new Map(names.map((name) => [name, toModule(name, define(name))]));
  const graph = { transformOptions: { dev: false, platform }, dependencies };
  return defineWhenNeeded(serialize)('index', [toModule('runtime', runtime)], graph, {
    createModuleId: (name: string) => names.indexOf(name),
    modulesOnly,
  });
};

test('defines modules lazily on a phone', () => {
  const defined: string[] = [];
  let defineModule = (_id: number) => {};
  runInNewContext(write('android'), {
    define: (name: string) => defined.push(name),
    __registerSegment(_segment: number, definer: typeof defineModule) {
      defineModule = definer;
    },
  });
  expect(defined).toEqual([]);
  for (const id of [2, 0]) defineModule(id);
  expect(defined).toEqual(['bag', 'index']);
});

test("each module's code begins where the source map expects it", () => {
  const lines = write('android').split('\n').slice(1);
  expect(lines.map((line, index) => line.indexOf(define(names[index] ?? '')))).toEqual([0, 0, 0]);
});

test.each([
  ['a bundle for the browser', 'web', false],
  ['a lazy chunk', 'android', true],
])('%s defines all its modules', (_name, platform, modulesOnly) => {
  expect(write(platform, modulesOnly)).toBe([runtime, ...names.map(define)].join('\n'));
});
