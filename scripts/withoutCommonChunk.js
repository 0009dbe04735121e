// Expo gathers whatever two lazily loaded chunks share in one file, and loads that at the start; so every new screen
// would slow the browser's start. Here each chunk brings its own copy of what it needs instead. A module that is defined
// twice still runs once.
const { createHash } = require('node:crypto');

const hashOf = (text) => createHash('md5').update(text).digest('hex');
const MODULE_ID = /\},(\d+),(?:\[[^\]]*\]|\{[^{}]*"paths":\{[^{}]*\}\})\);\s*(?:\/\/#.*\s*)*$/;

/** These modules and all that they import, but for what they load lazily. */
function neededBy(paths, graph) {
  const needed = new Set(paths);
  for (const path of needed) {
    for (const { absolutePath, data } of graph.dependencies.get(path)?.dependencies.values() ?? []) {
      if (!data.data.asyncType) needed.add(absolutePath);
    }
  }
  return needed;
}

/** The chunks name each other by their old addresses, so this script leads the loader to the new ones. */
const redirections = (moved) => `(() => {
  const moved = ${JSON.stringify(moved)};
  let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    set: (given) => (load = given),
    get: () => load && ((address) => load(moved[address] ?? address)),
  });
})();`;

function shareOut(artifacts, graph, idOf) {
  const scripts = artifacts.filter(({ type }) => type === 'js');
  const common = scripts.find(({ filename }) => filename.includes('/__common-'));
  if (!common) return;
  const definitions = new Map(
    common.source
      .split(/^(?=__d\()/m)
      .map((code) => [code.match(MODULE_ID)?.[1], code.replace(/^\/\/#.*$/gm, '')]),
  );
  const definitionOf = (path) => {
    const code = definitions.get(String(idOf(path)));
    if (!code) throw new Error(`The common chunk has no readable definition of ${path}`);
    return code;
  };

  const moved = {};
  for (const chunk of scripts.filter(({ metadata }) => metadata.isAsync)) {
    const needed = neededBy(chunk.metadata.modulePaths, graph);
    const shared = common.metadata.modulePaths.filter((path) => needed.has(path)).map(definitionOf);
    if (shared.length === 0) continue;
    // After its own code, whose source map so stays true.
    chunk.source += `\n${shared.join('')}`;
    const address = `/${chunk.filename}`;
    chunk.filename = chunk.filename.replace(/\w+\.js$/, `${hashOf(chunk.source)}.js`);
    moved[address] = `/${chunk.filename}`;
  }

  // It stays for the modules in it that are also loaded lazily by themselves.
  const source = redirections(moved);
  const filename = common.filename.replace(/__common-.*/, `__moved-${hashOf(source)}.js`);
  artifacts.push({ ...common, filename, source, metadata: { ...common.metadata, modulePaths: [] } });
  common.metadata.isAsync = true;
  for (const { metadata } of scripts) {
    metadata.requires = metadata.requires?.map((name) => (name === common.filename ? filename : name));
  }
}

/** Wraps Metro's `customSerializer`. Only exports for the browser have chunks. */
module.exports =
  (serialize) =>
  async (...args) => {
    const [, , graph, options] = args;
    const bundle = await serialize(...args);
    if (graph.transformOptions.platform !== 'web' || !options.serializerOptions?.splitChunks) return bundle;
    const parts = typeof bundle === 'string' ? JSON.parse(bundle) : bundle;
    shareOut(parts.artifacts, graph, options.createModuleId);
    return typeof bundle === 'string' ? JSON.stringify(parts) : parts;
  };
