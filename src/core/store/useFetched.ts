import { NavigationContext } from '@react-navigation/native';
import type { Action } from '@reduxjs/toolkit';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { AppActions, appState } from '../app/appSlice';
import { UserActions } from '../user/userSlice';
import { fetchNameOf, selectRequestStatus, selectPhase, type Phase } from './phases';
import { selectIsRefreshDue } from './selectIsRefreshDue';

/** How something that the service has stands for a screen, and the way to ask for it again. */
export type Fetched = { phase: Phase; onRetry: () => void };

/** When it is asked for. */
export type FetchConditions = {
  /** False while the user has no right to it, or while it isn't shown. */
  isOn?: boolean;
  /**
   * Others change it too, so it is asked for whenever it appears or its screen comes to the front, also with the app: an
   * app that was left or had no network has missed what they did.
   */
  eachVisit?: boolean;
  /** What is there lacks what the screen is about: only the next answer tells. */
  needsNewAnswer?: boolean;
};

type Options = FetchConditions & {
  /** Makes the action where the request needs data. */
  actionCreator?: () => Action;
  /** Names one of the feeds that share a request. */
  key?: string;
  /** What is asked for is one of several things, or goes to who asks: what others have asked for is not it. */
  isOwn?: boolean;
};

type Request = { type: string };

/** The user is elsewhere, or the phone has no network. */
export const selectIsAwayOrOffline = ({ app }: RootState) => app.state === appState.BACKGROUND || !app.isOnline;

/**
 * Who shows data asks for them: `useFetched(GuidesActions.getGuides)`. They are asked for as soon as there is a token and
 * nobody has, and again when the network is back or they have grown old.
 */
export function useFetched(request: (() => Action) & Request, options?: Options): Fetched;
export function useFetched(request: Request, options: Options & { actionCreator: () => Action }): Fetched;
export function useFetched(
  request: Request,
  {
    actionCreator = request as unknown as () => Action,
    isOn = true,
    eachVisit = false,
    needsNewAnswer = false,
    key,
    isOwn = false,
  }: Options = {},
): Fetched {
  const { dispatch, getState } = useStore<RootState>();
  // One reading for all: a screen asks for many things, and each hears of every change. No more than this, or each step
  // of each request would draw the screen again.
  const { isDue, phase, hasToken, hasTriedSignIn, isAwayOrOffline } = useSelector((state: RootState) => {
    const lastStep = selectRequestStatus(request, key)(state);
    const standing: Phase = lastStep === 'failed' ? 'failed' : 'awaited';
    return {
      isDue: lastStep === 'due',
      phase: needsNewAnswer && lastStep !== 'answered' ? standing : selectPhase(request, key)(state),
      hasToken: state.app.authHeaderSet,
      hasTriedSignIn: selectPhase(UserActions.autoLogin)(state) !== 'awaited',
      isAwayOrOffline: selectIsAwayOrOffline(state),
    };
  }, shallowEqual);
  const canAsk = hasToken && isOn;
  const navigation = useContext(NavigationContext);

  const hasAsked = useRef(false);
  function onRetry() {
    hasAsked.current = true;
    dispatch(actionCreator());
  }
  /** Of several who show the same, the first one asks. */
  const askIfNeeded = useEffectEvent((isVisit: boolean) => {
    if (!canAsk) return;
    const last = isOwn && !hasAsked.current ? 'due' : selectRequestStatus(request, key)(getState());
    const isOld = isVisit && (eachVisit ? last !== 'asked' : last === 'failed');
    if (last !== 'due' && isOld) dispatch(AppActions.silenceNextFailure(fetchNameOf(request.type, key)));
    if (last === 'due' || isOld) onRetry();
  });

  useEffect(() => askIfNeeded(true), [canAsk]);
  useEffect(() => askIfNeeded(false), [isDue]);
  useEffect(() => navigation?.addListener('focus', () => askIfNeeded(true)), [navigation]);

  const wasAwayOrOffline = useRef(isAwayOrOffline);
  const followReturn = useEffectEvent(() => {
    const hasReturned = wasAwayOrOffline.current && !isAwayOrOffline;
    wasAwayOrOffline.current = isAwayOrOffline;
    if (!hasReturned || !eachVisit || selectIsRefreshDue(getState())) return;
    if (navigation?.isFocused() ?? true) askIfNeeded(true);
  });
  useEffect(() => followReturn(), [isAwayOrOffline]);

  // Nothing is on its way before the service has taken the token.
  if (phase === 'awaited' && hasTriedSignIn && !hasToken) {
    return { phase: 'failed', onRetry: () => void dispatch(UserActions.autoLogin()) };
  }
  return { phase, onRetry };
}

/** Of a block that needs several answers. After a failure the others may never be asked for. */
export const joinFetched = (...fetched: Fetched[]): Fetched => ({
  phase: (['failed', 'awaited'] as const).find((one) => fetched.some(({ phase }) => phase === one)) ?? 'ready',
  onRetry: () => fetched.filter(({ phase }) => phase !== 'ready').forEach(({ onRetry }) => onRetry()),
});
