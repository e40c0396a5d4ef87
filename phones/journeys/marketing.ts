import type { Journeys } from '../playPhone';

export const marketing: Journeys = ({ test }) => {
  test('a marketing push that launches the app opens its link', async ({ startSignedIn, start }) => {
    await startSignedIn();
    const { find } = start({ way: { campaign: 'gettobrin://settings' } });
    await find('settings-scroll');
  });
};
