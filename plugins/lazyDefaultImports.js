const { existsSync } = require('node:fs');
const { dirname, join } = require('node:path');

/** Packages and assets are left alone: not all of them keep their value under `default`. */
const isOwnModule = (importer, source) =>
  !importer.includes('node_modules') &&
  source.startsWith('.') &&
  ['.ts', '.tsx'].some((end) => existsSync(join(dirname(importer), source + end)));

/**
 * A Babel plugin. The bundler runs a module when one of its names is first used, but a default import at once, with
 * all that this imports in turn. Written as `require(...).default` it waits like the others.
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
