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
export type NoticeAfterLeaving<Result> = (result: Result) => AppNotice | undefined;

/** What can't be done again must be told wherever the user is. */
type WhenLeft<Sent, Result> = Sent extends DoneOnce
  ? [whenLeft: NoticeAfterLeaving<Result>, noticeTitle?: string]
  : [whenLeft?: NoticeAfterLeaving<Result>, noticeTitle?: string];

type Creator<Data, Result, Sent extends Action = Action> = (
  data: Data,
  resolve: Resolve<Result>,
  reject: Reject,
) => Sent;

/** Sends an asynchronous action and awaits its answer. */
type Ask = <Data, Result>(creator: Creator<Data, Result>, data: Data) => Promise<Result>;

/**
 * The way from a press to its outcome. Nobody is moved on who has left the screen that asked: a notice tells them the
 * outcome. `noticeTitle` names what the request is about, where another of its kind may be in front.
 */
export function useRequest<Data, Result, Sent extends Action>(
  creator: Creator<Data, Result, Sent>,
  ...[whenLeft, noticeTitle]: WhenLeft<Sent, Result>
) {
  return useRequestSequence<Data, Result>((ask, data) => ask(creator, data), whenLeft, noticeTitle);
}

/** The same for several requests that belong together: once begun, all are sent, wherever the user is by then. */
export function useRequestSequence<Data, Result>(
  steps: (ask: Ask, data: Data) => Promise<Result>,
  whenLeft?: NoticeAfterLeaving<Result>,
  noticeTitle?: string,
) {
  const dispatch = useDispatch();
  const navigation = useContext(NavigationContext);
  const isOpen = useRef(false);
  const isTaken = useRef(false);
  const [running, setRunning] = useState(0);

  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const ask: Ask = <Sent, Answer>(creator: Creator<Sent, Answer>, data: Sent) =>
    promisifyAction<Sent, Answer>((...request) => dispatch(creator(...request)))(data);
  function begin(data: Data) {
    setRunning((count) => count + 1);
    return steps(ask, data).finally(() => setRunning((count) => count - 1));
  }

  /** Tells, now and later, whether the screen that asks now is in front. */
  function followScreen() {
    const name = selectActiveRouteName()();
    // What lies over all screens has none of its own: then it is the one that was in front.
    return () => isOpen.current && (navigation?.isFocused() ?? selectActiveRouteName()() === name);
  }

  function notifyAfterLeaving(result: Result) {
    const notice = whenLeft?.(result);
    if (notice) dispatch(AppNotificationActions.addNotification({ title: noticeTitle, ...notice }));
  }

  /**
   * For what leads on, or has a place for its refusal. Whoever awaits it is rejected with `Cancelled` when the user has
   * left, as for a press while the first one runs. `onDone` is called with a good answer wherever the user is by then;
   * its own faults don't reach the screen.
   */
  function run(data: Data, onDone?: (result: Result) => unknown): Promise<Result> {
    const isInFront = followScreen();
    // A system's alert outlives the screen that asked, and even its user's session.
    if (isTaken.current || !isInFront()) return Promise.reject(new Cancelled());
    isTaken.current = true;
    let isSeen = true;
    const answer = begin(data).finally(() => {
      isTaken.current = false;
      isSeen = isInFront(); // `onDone` may put another screen in this one's place
    });
    answer.then(onDone, () => {});
    return answer.then(
      (result) => {
        if (isSeen) return result;
        notifyAfterLeaving(result);
        throw new Cancelled();
      },
      (refusal: unknown) => {
        if (isSeen) throw refusal;
        tellRefusal(dispatch, noticeTitle)(refusal);
        throw new Cancelled(refusal);
      },
    );
  }

  /**
   * For what leads nowhere, as often as it is pressed. Answers with nothing when it hasn't been done: a notice has told
   * the refusal then, unless `onRefused` answers true because something else does.
   */
  async function send(data: Data, onRefused?: (refusal: unknown) => unknown): Promise<{ result: Result } | undefined> {
    const isInFront = followScreen();
    try {
      const result = await begin(data);
      if (!isInFront()) notifyAfterLeaving(result);
      return { result };
    } catch (refusal) {
      if (onRefused?.(refusal) !== true) tellRefusal(dispatch, noticeTitle)(refusal);
    }
  }

  return { run, send, isRunning: running > 0 };
}
