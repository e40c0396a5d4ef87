import assert from 'node:assert/strict';
import nl from '#/i18n/catalogs/nl';
import { demoUser } from '#sandbox/seed/users';
import { switchMarket } from '../../e2e/support/switchMarket';
import { screenOf, signIn, type Journeys } from '../simulatedPhone';

export const longWords: Journeys = ({ platform, test }) => {
  test('a button’s word stays whole while its answer is awaited', async ({ phone, sandbox, start }) => {
    phone.stores.default = { 'persist:root': switchMarket(sandbox, 'SE', 'nl') };
    const app = start({ screen: screenOf(platform, 320, 568) });
    await app.press('BTN_LOGIN');
    await signIn(app, demoUser, nl);
    await app.open({ link: 'gettobrin://group?code=NEIGHBOURS' });
    const accept = nl['app.shoppingListInvite.acceptInvite']!;
    await app.find(accept);
    app.network.turn({ hangs: /accept/ });
    await app.press(accept);
    await app.pass(500);
    assert.ok(app.query(accept), 'it is still awaited');
    app.lookAround();
  });
};
