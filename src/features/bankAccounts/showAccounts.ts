import { endSteps, routeTo } from '#/core/navigation/navigationService';
import { BANK_ACCOUNTS, BANK_ACCOUNTS_ADD } from '#/core/routes';

/** Leaves the screen that adds an account for the list, so that no way back leads to a form that has been sent. */
export const showAccounts = () => endSteps([BANK_ACCOUNTS_ADD], routeTo(BANK_ACCOUNTS));
