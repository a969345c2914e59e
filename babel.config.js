/**
 * Screens count on React's compiler: it keeps their callbacks the same from one drawing to the
 * next. So a component that it can't compile is an error, where it would quietly leave it out.
 */
const compiler = {
  target: '19',
  panicThreshold: 'all_errors',
  logger: {
    logEvent(_file, { kind, detail }) {
      if (kind !== 'CompileError') return;
      const { options } = detail;
      options.description = [options.description, WAY_OUT].filter(Boolean).join('. ');
    },
  },
};
const WAY_OUT = 'CONTRIBUTING.md tells what to write instead: see "React\'s compiler" there';

module.exports = (api) => ({
  presets: [
    [
      'babel-preset-expo',
      {
        'react-compiler': compiler,
        // Node, as the phone, knows newer syntax than the preset takes for granted.
        ...(api.env('test') && { unstable_transformProfile: 'hermes-stable' }),
      },
    ],
  ],
  plugins: ['./scripts/packageText'],
  overrides: api.env('test')
    ? [
        { exclude: /node_modules/, plugins: [requireOnDemand] },
        // The bundler asks the preset for the compiler, Jest does not.
        {
          exclude: /node_modules|\.test\./,
          plugins: [['babel-plugin-react-compiler', compiler]],
        },
      ]
    : [],
});

/** Jest's modules can't `import()`: they `require` when the time comes. */
function requireOnDemand({ template }) {
  const load = template.expression(`
    Promise.resolve().then(() => {
      const loaded = require(PATH);
      return loaded.__esModule ? loaded : { ...loaded, default: loaded };
    })
  `);
  return {
    visitor: {
      Import({ parentPath }) {
        parentPath.replaceWith(load({ PATH: parentPath.node.arguments[0] }));
      },
    },
  };
}
