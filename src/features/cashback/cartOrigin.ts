import { BALANCE_MAIN, MY_CASHBACK_LIST, RECEIPT_FORM_CREATE } from '#/core/routes';

/** Where the cart was changed or used, as its events name the place. */
export function cartOrigin(route?: string | null, tab?: string) {
  if (route === BALANCE_MAIN) return `rewards-${tab}`;
  if (route === RECEIPT_FORM_CREATE) return 'cashbackDetailScreen';
  return route === MY_CASHBACK_LIST ? 'myCashbackList' : 'other';
}
