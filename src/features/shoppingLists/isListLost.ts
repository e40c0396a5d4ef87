import { readRefusal } from '#/api/rest/readRefusal';
import { SHOPPING_LIST_ADD_FROM_HISROTY_ERRORS } from '#/core/constants';

/** The user has been removed from the list, or it has been deleted. */
export const isListLost = (refusal: unknown) =>
  readRefusal(refusal).code === SHOPPING_LIST_ADD_FROM_HISROTY_ERRORS.NOT_OWNED;
