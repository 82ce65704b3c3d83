/** Appends code to a module. Prepending it would break the source map. */
const append = (module, text) => ({
  ...module,
  output: module.output.map(({ data, type }) => ({ type, data: { ...data, code: data.code + text } })),
});

/**
 * Changes the bundler's serializer so that a phone defines a module when it is first required. By default, a bundle
 * defines all modules at each start, though most aren't needed then: it loads 7% slower, and takes 2.7 MB more memory.
 */
exports.defineWhenNeeded = (serialize) =>
  Object.assign((entry, preModules, graph, options) => {
    const { dev, platform } = graph.transformOptions;
    // A lazy chunk that the development server sends separately has no `preModules`.
    if (dev || platform !== 'android' || options.modulesOnly) {
      return serialize(entry, preModules, graph, options);
    }
    // The bundler writes the modules in the order of their ids. Each becomes a case of one function.
    const modules = [...graph.dependencies.values()]
      .map((module) => ({ id: options.createModuleId(module.path), module }))
      .sort((a, b) => a.id - b.id);
    const dependencies = new Map(
      modules.map(({ module }, index) => {
        const next = modules[index + 1];
        return [module.path, append(module, next ? `break;case ${next.id}:` : '}}')];
      }),
    );
    const opening = `;__registerSegment(0,defineModule);function defineModule(id){switch(id){case ${modules[0].id}:`;
    const opened = preModules.with(-1, append(preModules.at(-1), opening));
    return serialize(entry, opened, { ...graph, dependencies }, options);
  }, serialize);
