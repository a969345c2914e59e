module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: ['./scripts/packageText'],
  overrides: api.env('test')
    ? [
        {
          exclude: /node_modules/,
          // The bundler asks the preset for the compiler, Jest does not. Screens count on it: it
          // keeps their callbacks the same from one drawing to the next.
          plugins: [['babel-plugin-react-compiler', { target: '19' }], requireOnDemand],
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
