/** Rooms of `src/`, from top to bottom. A room imports from itself and from those below it. */
const rooms = ['app', 'navigation', 'features', 'ui', 'api', 'services', 'core', 'i18n', 'platform', 'assets'];

const neverUp = rooms.slice(1).map((room, index) => ({
  name: `${room}-never-up`,
  comment: 'What lies lower reaches higher by an action, or by a function that was handed to it.',
  severity: 'error',
  from: { path: `^src/${room}/`, pathNot: ['^src/ui/(listItems/|progress/)?index\\.ts$', '\\.test\\.tsx?$'] },
  to: { path: `^src/(${rooms.slice(0, index + 1).join('|')})/`, dependencyTypesNot: ['type-only'] },
}));

module.exports = {
  forbidden: [
    ...neverUp,
    {
      name: 'no-circles',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'others-by-full-path',
      comment: 'A search for `#/features/coupons` then finds all who use that feature.',
      severity: 'error',
      from: { path: '^src/((?:features/)?[^/]+)/' },
      to: { path: '^src/', pathNot: '^src/$1/', dependencyTypesNot: ['aliased'] },
    },
    {
      name: 'own-by-relative-path',
      severity: 'error',
      from: { path: '^src/((?:features/)?[^/]+)/' },
      to: { path: '^src/$1/', dependencyTypes: ['aliased'] },
    },
    {
      name: 'single-kit-modules',
      comment:
        'An index of the kit brings all that it lists into the script of whoever imports it. Import the module itself.',
      severity: 'error',
      from: { path: '^src/', pathNot: ['^src/ui/index\\.ts$', '\\.test\\.tsx?$'] },
      to: { path: '^src/ui/(.+/|)index\\.ts$' },
    },
    {
      name: 'screens-for-navigation',
      comment: 'A feature offers its components to everybody, its screens to the navigation only.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/features/[^/]+/screens/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'scanner-above-its-parts',
      comment: 'The scanner uses the product cards and the problem reports, which know neither it nor each other.',
      severity: 'error',
      from: { path: '^src/features/(productCard|problemReport)/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/features/(scanner|productCard|problemReport)/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'requests-from-workflows',
      comment: 'Only a workflow waits for a renewal and ends at logout, so screens ask by dispatching an action.',
      severity: 'error',
      from: {
        path: ['^src/ui/', '^src/features/[^/]+/(components|screens)/', '/use[A-Z][^/]*$'],
        pathNot: '\\.test\\.tsx?$',
      },
      to: { path: '^src/api/rest/endpoints\\.ts$', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'outcomes-through-use-request',
      comment: 'It keeps the answer from a user who has left, and tells them by a notice.',
      severity: 'error',
      from: { path: '^src/', pathNot: ['^src/ui/useRequest\\.ts$', '\\.test\\.tsx?$'] },
      to: { path: '^src/core/store/promisifyAction\\.ts$' },
    },
    {
      name: 'lost-answers-below-requests',
      comment:
        'What keeps and sends a request lies below REST and gRPC. What looks for its outcome stands in `outcome/`.',
      severity: 'error',
      from: { path: '^src/api/lostAnswers/[^/]+$', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/api/(rest|grpc|lostAnswers/outcome)/' },
    },
    {
      name: 'outcomes-above-requests',
      comment: 'It sends requests itself, so it is handed to them.',
      severity: 'error',
      from: { path: '^src/api/(rest|grpc)/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/api/lostAnswers/outcome/', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'sandbox-stands-alone',
      severity: 'error',
      from: { path: '^sandbox/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^src/', pathNot: '^src/platform/shared/pageMessages\\.ts$' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js', '.json'] },
  },
};
