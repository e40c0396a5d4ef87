const expo = require('eslint-config-expo/flat');

module.exports = [
  ...expo,
  { ignores: ['dist/', 'src/api/proto/', 'sandbox/proto/', 'android/', 'ios/', '.cache/'] },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      'import/no-unresolved': 'off',
      'no-console': 'error',
    },
  },
  { files: ['sandbox/**', 'tools/**', 'bench/**', 'e2e/**'], rules: { 'no-console': 'off' } },
];
