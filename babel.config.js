// Jest runs modules of the old kind, which can't `import()` while they run.
const importsOnDemand = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [module] = parentPath.node.arguments;
      parentPath.replaceWith(
        template.expression.ast`Promise.resolve().then(() => {
          const loaded = require(${module});
          return loaded.__esModule ? loaded : { ...loaded, default: loaded };
        })`,
      );
    },
  },
});

module.exports = api => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [importsOnDemand] : [],
});
