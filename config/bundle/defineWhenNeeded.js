/** Begins the function that defines one module. The modules follow as its cases. */
function openCases(firstId) {
  const code = `__registerSegment(0,defineModule);function defineModule(id){switch(id){case ${firstId}:`;
  return {
    path: '\0defineModule',
    dependencies: new Map(),
    inverseDependencies: new Set(),
    getSource: () => Buffer.from(code),
    output: [{ type: 'js/script/virtual', data: { code, lineCount: 1, map: [] } }],
  };
}

/** Puts a text behind a module's code. Before it, the text would move what the source map leads to. */
const append = (module, text) => ({
  ...module,
  output: module.output.map(({ data, type }) => ({ type, data: { ...data, code: data.code + text } })),
});

/**
 * Adds a step to the bundler's serializer: a phone defines a module when it is first required. By itself a bundle defines
 * all of them at each start, and most are not needed there.
 */
exports.defineWhenNeeded = (serialize) =>
  Object.assign((entry, preModules, graph, options) => {
    const { dev, platform } = graph.transformOptions;
    if (dev || platform !== 'android') return serialize(entry, preModules, graph, options);
    // The bundler writes the modules in the order of their ids.
    const modules = [...graph.dependencies.values()]
      .map((module) => ({ id: options.createModuleId(module.path), module }))
      .sort((one, other) => one.id - other.id);
    const dependencies = new Map(
      modules.map(({ module }, index) => {
        const next = modules[index + 1];
        return [module.path, append(module, next ? `break;case ${next.id}:` : '}}')];
      }),
    );
    return serialize(entry, [...preModules, openCases(modules[0].id)], { ...graph, dependencies }, options);
  }, serialize);
