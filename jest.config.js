require('./tools/signingKey').handKeyToApp();

/** Components run on React Native's own test renderer; `src/platform/` runs its browser halves. */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/sandbox', '<rootDir>/test'],
  resolver: '<rootDir>/test/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/browserGlobals.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  moduleNameMapper: {
    '\\.css$': '<rootDir>/test/noStyles.js',
    '^#/(.*)$': '<rootDir>/src/$1',
    '^#sandbox/(.*)$': '<rootDir>/sandbox/$1',
    '^#test/(.*)$': '<rootDir>/test/$1',
  },
  // The app's workflows wait for as long as the app lives; a finished test file must not.
  forceExit: true,
  // Generous, for a machine under load: only a failing test waits this long.
  testTimeout: 30_000,
  transformIgnorePatterns: [
    // Packages that ship as ES modules or untranspiled React Native sources.
    '/node_modules/(?!(.*-)?react-native|@react-native|expo|@expo|@react-navigation/|@gorhom/|@shopify/|@bufbuild/|@connectrpc/|@protobuf-ts/|@braze/|@bugsnag/|@intercom/|@noble/|barcode-detector|zxing-wasm|immer|@reduxjs/|react-redux|typed-redux-saga|supercluster|kdbush|htmlparser2|entities|dom)',
    '/node_modules/react-native-reanimated/plugin/',
  ],
};
