import { NavigationContext } from '@react-navigation/native';
import type { Action } from '@reduxjs/toolkit';
import { useContext, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { AppNotificationActions, type AppNotice } from '#/core/appNotification/appNotificationSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import type { DoneOnce } from '#/core/store/requestActions';
import { Cancelled } from '#/core/workflow/Cancelled';

/** Makes the notice for a user who has left the screen before a good answer came. */
export type Farewell<Result> = (result: Result) => AppNotice | undefined;

/** What can't be done again must be told wherever the user is. */
type WhenLeft<Sent, Result> = Sent extends DoneOnce
  ? [whenLeft: Farewell<Result>, about?: string]
  : [whenLeft?: Farewell<Result>, about?: string];

type Creator<Data, Result, Sent extends Action = Action> = (
  data: Data,
  resolve: Resolve<Result>,
  reject: Reject,
) => Sent;

/** Sends an asynchronous action and awaits its answer. */
type Ask = <Data, Result>(creator: Creator<Data, Result>, data: Data) => Promise<Result>;

/**
 * An asynchronous action as a function to await. `run` goes on only while the very screen that asked is in front: to a
 * user who has left it, a notice tells the outcome, and whoever awaits it is rejected with `Cancelled`, as for a press
 * while the first one runs. That notice names what the request is `about`, where another of its kind may be in front.
 */
export function useRequest<Data, Result, Sent extends Action>(
  creator: Creator<Data, Result, Sent>,
  ...[whenLeft, about]: WhenLeft<Sent, Result>
) {
  return useSteps<Data, Result>((ask, data) => ask(creator, data), whenLeft, about);
}

/** The same for several requests that belong together: once begun, all are sent, wherever the user is by then. */
export function useSteps<Data, Result>(
  steps: (ask: Ask, data: Data) => Promise<Result>,
  whenLeft?: Farewell<Result>,
  about?: string,
) {
  const dispatch = useDispatch();
  const navigation = useContext(NavigationContext);
  const isOpen = useRef(false);
  const isTaken = useRef(false);
  const askedOn = useRef<string>(undefined);
  const [isRunning, setIsRunning] = useState(false);

  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const ask: Ask = <Sent, Answer>(creator: Creator<Sent, Answer>, data: Sent) =>
    promisifyAction<Sent, Answer>((...request) => dispatch(creator(...request)))(data);
  // What lies over all screens has none of its own: then it is the one that was in front.
  const isScreenInFront = () => navigation?.isFocused() ?? selectActiveRouteName()() === askedOn.current;
  const isInFront = () => isOpen.current && isScreenInFront();

  function succeed(result: Result) {
    if (isInFront()) return result;
    const notice = whenLeft?.(result);
    if (notice) dispatch(AppNotificationActions.addNotification({ title: about, ...notice }));
    throw new Cancelled();
  }

  function fail(refusal: unknown): never {
    if (isInFront()) throw refusal;
    tellRefusal(dispatch, about)(refusal);
    throw new Cancelled();
  }

  /** `onDone` is called with a good answer wherever the user is by then. Its own faults don't reach the screen. */
  function run(data: Data, onDone?: (result: Result) => unknown): Promise<Result> {
    // A system's alert outlives the screen that asked, and even its user's session.
    askedOn.current = selectActiveRouteName()();
    if (isTaken.current || !isInFront()) return Promise.reject(new Cancelled());
    isTaken.current = true;
    setIsRunning(true);
    const answer = steps(ask, data);
    answer.then(onDone, () => {});
    return answer
      .finally(() => {
        isTaken.current = false;
        setIsRunning(false);
      })
      .then(succeed, fail);
  }

  return { run, isRunning };
}
