// In JavaScript: Expo compiles the plugins, but nothing that they import.
const { CodeGenerator } = require('expo/config-plugins');

/**
 * Puts lines beside another one. It throws when that one is missing, so no build goes without them.
 *
 * @template {{ modResults: { contents: string } }} File
 * @param {File} file
 * @param {string} tag
 * @param {string} newSrc
 * @param {'before' | 'after'} place
 * @param {RegExp} anchor
 */
exports.insertCode = (file, tag, newSrc, place, anchor) => {
  const src = file.modResults.contents;
  const offset = place === 'before' ? 0 : 1;
  file.modResults.contents = CodeGenerator.mergeContents({ src, newSrc, anchor, offset, tag, comment: '//' }).contents;
  return file;
};
