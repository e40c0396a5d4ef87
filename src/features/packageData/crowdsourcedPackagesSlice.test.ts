import { reduceFrom, stateAfter } from '#test/stateAfter';
import { selectPackageInfoMissingIsEmpty } from './crowdsourcedPackagesSelectors';
import { CrowdsourcedPackageActions as Actions } from './crowdsourcedPackagesSlice';

const open = (id: string) => ({ id, active: true, status: 'NO_REVIEW' });

test('answers close their questions and are kept until the user leaves', () => {
  const state = stateAfter(
    Actions.setPackageInfoMissing([open('brand_name'), open('material')]),
    Actions.addAnswers({ brand_name: 'Havrik' }),
    Actions.showThankYou(),
    Actions.setPackageData({ code: '7310' }),
    Actions.setActiveQuestionId('material'),
  );
  expect(state.crowdsourcedPackages).toMatchObject({
    packageInfoMissing: [open('material')],
    packageData: { code: '7310', fields: { brand_name: 'Havrik' } },
    isThankYouVisible: false,
  });
  expect([state, reduceFrom(state, Actions.reset())].map((one) => selectPackageInfoMissingIsEmpty()(one))).toEqual([
    true,
    false,
  ]);
});
