import type { Page } from '@playwright/test';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { RootState } from '#/app/reducers';
import type { Language } from '#/i18n/createLanguage';

export type Inside = {
  navigation: NavigationContainerRef<ParamListBase>;
  store: { getState: () => RootState };
  language: Language;
};

export type Fiber = {
  return?: Fiber;
  child?: Fiber;
  sibling?: Fiber;
  ref?: { current?: object };
  memoizedProps?: Record<string, unknown>;
  stateNode: { current: Fiber };
};

/** Reads them off React's tree, which is the page's if none is given, so that the app needs no back door. */
export function findInside(
  root: Fiber = Object.entries(document.getElementById('root')!).find(([key]) =>
    key.startsWith('__reactContainer'),
  )![1],
) {
  const fibers = [root.stateNode.current];
  const found: Record<string, unknown> = {};
  for (const { child, sibling, ref, memoizedProps: props } of fibers) {
    found.store ??= props?.store;
    if ('formatMessage' in Object(props?.value)) found.language = props!.value;
    if (ref?.current && 'getRootState' in ref.current) return { ...found, navigation: ref.current } as Inside;
    fibers.push(...[child, sibling].filter((fiber) => !!fiber));
  }
  throw new Error('The app shows no screen.');
}

/** The running app's navigation, store and language, for a journey that goes where no button leads. */
export const appInternals = (page: Page) => page.evaluateHandle(findInside, undefined);
