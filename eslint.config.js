const expo = require('eslint-config-expo/flat');

/** These write in the language in force, and React Compiler would keep their result after a change of language. */
const IN_LANGUAGE =
  /^(formatMessage|toCapitals|getSinglePluralLocale|formatPrize|humanizeDate|timeLeft|getEndDate|formatDate(?!YYYY).+)$/;
const frozenTexts = [
  `CallExpression[callee.name=${IN_LANGUAGE}]`,
  'CallExpression[callee.property.name="format"] > Literal[value=/MMM|dd|L/]',
  'CallExpression[callee.property.name=/^(fromNow|toNow)$/]',
].map((selector) => ({ selector, message: 'This keeps the old language. Take `useText` or `useInLanguage`.' }));

/** React Compiler keeps what a component has computed, and the time in it. */
const READS_CLOCK =
  /^(humanizeDate|timeLeft|formatDateRange|getEndDate|getExpireText|dayTitle|getIsCouponRedeemed|filterBasedOnTime|isOnToday|impactMonth)$/;
const COMPONENT = ':matches(FunctionDeclaration[id.name=/^(use)?[A-Z]/], VariableDeclarator[id.name=/^(use)?[A-Z]/])';
const keptMoments = [
  `CallExpression:has(> Identifier[name=${READS_CLOCK}])` +
    ':not(:has(> Identifier[name=/^(now|today)$/], > CallExpression[callee.name=/^use(Today|ThisMinute)$/]))',
  `${COMPONENT} :matches(CallExpression[callee.name=/^(dayjs|serviceTime)$/], NewExpression[callee.name="Date"])[arguments.length=0]` +
    ':not(:function :function *)',
  `${COMPONENT} CallExpression[callee.property.name=/^(filter|find|findLast|map|flatMap|some|every|sort|reduce)$/] > :function ` +
    ':matches(CallExpression[callee.name=/^(dayjs|serviceTime)$/], NewExpression[callee.name="Date"])[arguments.length=0]' +
    ':not(:function :function :function *)',
].map((selector) => ({ selector, message: 'This keeps the old time. Hand it `useToday()` or `useThisMinute()`.' }));

const emptyLists = {
  selector: 'JSXAttribute[name.name="ListEmptyComponent"]:not(:has(JSXIdentifier[name="ListPlaceholder"]))',
  message: 'Before its first answer a list is not empty. Take a `ListPlaceholder`.',
};

const HEARD = /^(aria-(label|live)|accessibility(Label|LiveRegion|Actions)|onAccessibility.+)$/;
const lostView = {
  selector:
    `JSXOpeningElement[name.name="View"]:matches(:has(> JSXAttribute[name.name=${HEARD}]), ` +
    ':has(> JSXAttribute[name.name=/ole$/][value.value=/^(alert|status)$/])):not(:has(> JSXAttribute[name.name=/^accessib(le|ilityViewIsModal)$/]))',
  message: 'Phones leave out a view that draws nothing, and what it says with it. Take `AccessibleView`.',
};

/** React 19.2 doesn't renew what effects call there: react#34818, mended in 19.3. */
const staleInMemo = {
  selector:
    'CallExpression[callee.name="memo"] ' +
    'CallExpression[callee.name=/^use(EffectEvent|Fetched|RefetchedAt|When|After|OnMount|OnReturn|PreventBack)$/]',
  message: 'In a `memo` this acts on old values. Take a component inside or around it.',
};

const movingWorkflow = {
  selector:
    'Program:has(:function[generator=true], ImportDeclaration[source.value=/workflow.watch$/]) > ' +
    'ImportDeclaration[importKind!="type"][source.value=/navigationService$/]',
  message: 'A workflow moves nobody. A screen goes on when `useRequest` has its answer.',
};

/** One whose result may change by itself is its reader's own, and says so. */
const ownSelector = {
  selector: ['>', '> BlockStatement > ReturnStatement >']
    .map(
      (path) =>
        ':not(CallExpression[callee.name="shared"]) > :function[params.length=0] ' +
        `${path} CallExpression[callee.name="createSelector"]`,
    )
    .join(),
  message: 'Each component would work this out for itself. Take `shared(() => createSelector(…))`.',
};

const uncalledSelector = {
  selector: 'CallExpression[callee.name="select"] > Identifier.arguments',
  message: 'Call it: uncalled it gives a selector, which is always true. Or write it out: `select((state) => …)`.',
};

/** There the room for a text is then 0, as the `flex` of a style before counts for more. A browser does otherwise. */
const lostBasis = {
  selector:
    'ObjectExpression:has(> Property[key.name="flexBasis"][value.value="auto"])' +
    ':not(:has(> Property[key.name="flex"][value.value=0]))',
  message: 'On a phone this takes away no `flex` of another style. Put `flex: 0` beside it.',
};

/** They have a font for each weight: an Android takes its own for bold letters, an iPhone leaves them as they are. */
const lostWeight = {
  selector: ':matches(Property[key.name="fontWeight"], JSXAttribute[name.name="fontWeight"]) > Literal',
  message: 'Phones can’t make letters bolder. Name the font, as `FONT_BOLD`.',
};

const unfit = [
  { importNames: ['RefreshControl'], message: 'This does nothing in a browser. Take `usePullToRefresh`.' },
  {
    importNames: ['Pressable', 'TouchableOpacity', 'TouchableWithoutFeedback'],
    message: 'The second half of a double tap would press it too. Take `Touchable`, or the `Pressable` of the kit.',
  },
  {
    importNames: ['Dimensions', 'useWindowDimensions'],
    message: "A browser's window is not the app's. Take `platform/windowSize`.",
  },
].map((names) => ({ name: 'react-native', ...names }));
const system = {
  name: 'react-native',
  importNames: ['Platform'],
  message: 'A feature is the same on each system. Let the kit or a folder of `platform/` know the difference.',
};

module.exports = [
  ...expo,
  { ignores: ['dist/', 'test-results/', 'src/api/proto/', 'sandbox/proto/', 'android/', 'ios/', '.cache/'] },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      // TypeScript checks what these ask.
      'import/no-unresolved': 'off',
      'import/namespace': 'off',
      'import/no-named-as-default': 'off',
      'no-console': 'error',
    },
  },
  {
    files: ['src/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ownSelector, uncalledSelector] },
  },
  { files: ['src/ui/**/*.ts'], rules: { 'no-restricted-syntax': ['error', lostBasis] } },
  {
    files: ['src/**/*.tsx', 'src/**/use[A-Z]*.ts'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...frozenTexts,
        ...keptMoments,
        emptyLists,
        lostView,
        lostBasis,
        lostWeight,
        staleInMemo,
      ],
    },
  },
  {
    files: ['src/features/**/*.ts'],
    // The logout takes the screens away, and changed terms lie over all of them.
    ignores: ['**/*.test.ts', '**/use[A-Z]*.ts', '**/signIn/{logoutWorkflows,checkUpdatedTermsAndAppUpdate}.ts'],
    rules: { 'no-restricted-syntax': ['error', movingWorkflow, ownSelector, uncalledSelector] },
  },
  {
    files: ['src/{app,navigation,ui}/**'],
    rules: { 'no-restricted-imports': ['error', ...unfit] },
  },
  {
    files: ['src/features/**'],
    ignores: ['**/*.test.*'],
    rules: { 'no-restricted-imports': ['error', ...unfit, system] },
  },
  { files: ['src/ui/button/{Pressable,Touchable}.tsx'], rules: { 'no-restricted-imports': 'off' } },
  { files: ['sandbox/**', 'tools/**', 'bench/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
];
