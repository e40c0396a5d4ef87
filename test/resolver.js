/* global __dirname */
const path = require('node:path');
const workletsResolver = require('react-native-worklets/jest/resolver');

const platformRoom = path.join(__dirname, '../src/platform/');

/** Modules of `src/platform/` resolve to their browser half: its stand-ins can be read and steered by tests. */
module.exports = (request, options) => {
  const target = request.startsWith('.') ? path.resolve(options.basedir, request) : path.normalize(request);
  const extensions = target.startsWith(platformRoom)
    ? ['.web.ts', '.web.tsx', ...(options.extensions ?? [])]
    : options.extensions;
  return workletsResolver(request, { ...options, extensions });
};
