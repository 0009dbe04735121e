// Metro defines all of a bundle's modules before the first one runs. On phones those are 4,500, and a start needs a quarter
// of them. Here a module is defined when it is first asked for, through the function that Metro calls for modules that it
// doesn't know.
const MODULE_ID = /,(\d+),\[[^\]]*\]\);$/;

function idOf(code) {
  const [, id] = MODULE_ID.exec(code) ?? [];
  if (!id)
    throw new Error('Metro writes modules in a new way: adapt scripts/defineLater.js, or leave it out.');
  return id;
}

/** The lines stay where they were, and so does what the source map says of them. */
function defineLater(source) {
  const [runtime, ...definitions] = source.split(/\n(?=__d\()/);
  const [last, ...launch] = definitions.pop().split(/\n(?=__r\()/);
  definitions.push(last);
  const cases = definitions.map((code) => `case ${idOf(code)}:`);
  const body = definitions.map((code, i) => `${code}break;${cases[i + 1] ?? '}});'}`);
  return [`${runtime}__registerSegment(0,function(id){switch(id){${cases[0]}`, ...body, ...launch].join('\n');
}

/** Wraps Metro's `customSerializer`. Bytecode comes out of it ready-made; the native builds make their own of the text. */
module.exports =
  (serialize) =>
  async (...args) => {
    const bundle = await serialize(...args);
    const { dev, platform } = args[2].transformOptions;
    if (dev || platform === 'web') return bundle;
    for (const artifact of bundle.artifacts ?? []) {
      if (artifact.type === 'js' && typeof artifact.source === 'string')
        artifact.source = defineLater(artifact.source);
    }
    return bundle;
  };
