/** Node can't load modules on first use inside the tests, so there they are required. */
const requireOnUse = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      const { callee, arguments: names } = path.node;
      if (callee.type !== 'Import') return;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${names[0]}))`);
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [requireOnUse] } } };
};
