const { readFileSync } = require('node:fs');

/** A Babel plugin that replaces `textOfPackageFile('package/file.js')` by the text of that file. */
module.exports = ({ types }) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get('callee').isIdentifier({ name: 'textOfPackageFile' })) return;
      const file = require.resolve(path.node.arguments[0].value);
      path.replaceWith(types.stringLiteral(readFileSync(file, 'utf8')));
    },
  },
});
