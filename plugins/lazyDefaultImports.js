const { existsSync } = require('node:fs');
const { dirname, join } = require('node:path');

/** Skip packages and assets: not all of them have a `default` export. */
const isOwnModule = (importer, source) =>
  !importer.includes('node_modules') &&
  source.startsWith('.') &&
  ['.ts', '.tsx'].some((end) => existsSync(join(dirname(importer), source + end)));

/**
 * A Babel plugin. Metro inlines named imports, but evaluates default imports eagerly. Rewriting them to
 * `require(...).default` makes them lazy too.
 */
module.exports = ({ template }) => ({
  name: 'lazy-default-imports',
  visitor: {
    ImportDeclaration(path, { filename }) {
      const { importKind, source } = path.node;
      const specifier = path.get('specifiers').find((each) => each.isImportDefaultSpecifier());
      if (!specifier || importKind === 'type' || !isOwnModule(filename, source.value)) return;
      const { local } = specifier.node;
      specifier.remove();
      const [declaration] = path.insertAfter(
        template.statement.ast`const ${local} = require(${source}).default;`,
      );
      if (path.node.specifiers.length === 0) path.remove();
      declaration.scope.registerDeclaration(declaration);
    },
  },
});
