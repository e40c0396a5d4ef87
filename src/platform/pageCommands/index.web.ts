/** What the sandbox's page asks of the phone as a whole. Imported ahead of the store, which reads what is stored. */
import { browserStorage, tabStorage } from '../shared/browserStorage';
import { hearPage, tellPage } from '../shared/sandboxPage';
import { fillLogin } from './fillLogin';

const FORGET = 'forget-at-next-start';

// A running app would store its state again.
if (browserStorage?.getItem(FORGET)) {
  browserStorage.clear();
  tabStorage?.clear();
  indexedDB.deleteDatabase('keychain');
}

hearPage('forget', () => {
  browserStorage?.setItem(FORGET, 'yes');
  tellPage('forgotten', null);
});

hearPage('login', (login) => fillLogin(login, () => tellPage('loginFilled', null)));
