import type { PartContext } from '.';

type Timer = { at: number; run: () => void; every?: number };
type Task = { id: number };
/** It may leave some of itself for later. */
type Work = () => Work | void;

/** What each piece of work takes, in milliseconds, however busy the machine is that simulates the phone. */
const WORK = 0.05;
/** How much of the machine's own time passes on the phone at once while the service owes an answer. */
const WAIT = 5;

/** Timers of a clock that jumps to the next one, so that a phone's minutes pass as fast as their work is done. */
export function createClock({ app, phone }: PartContext) {
  const realNow = Date.now;
  let begin = phone.date ?? realNow();
  const timers = new Map<number, Timer>();
  let time = 0;
  let lastLook = realNow();
  let lastId = 0;
  const now = () => time;

  function add(run: () => void, delay?: number, isRepeated = false) {
    const pause = Math.max(Number(delay) || 0, 0);
    timers.set(++lastId, { at: time + pause, run, every: isRepeated ? Math.max(pause, 1) : undefined });
    return lastId;
  }
  const cancel = (id: number) => void timers.delete(id);

  function schedule(work: Work, task: Task = { id: 0 }) {
    task.id = add(() => {
      const rest = work();
      if (rest) schedule(rest, task);
    });
    return task;
  }

  /** The language's own dates, which follow this clock. */
  class PhoneDate extends Date {
    constructor(...given: unknown[]) {
      super(...((given.length ? given : [begin + time]) as []));
    }
    static override now() {
      return Math.floor(begin + time);
    }
  }
  const timer =
    (isRepeated: boolean) =>
    (run: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) =>
      add(() => run(...args), delay, isRepeated);
  Object.assign(app, {
    Date: PhoneDate,
    setTimeout: timer(false),
    setInterval: timer(true),
    requestAnimationFrame: (draw: (time: number) => void) => add(() => draw(time), 16),
    clearTimeout: cancel,
    clearInterval: cancel,
    cancelAnimationFrame: cancel,
    nativePerformanceNow: now,
    nativeRuntimeScheduler: {
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
      unstable_scheduleCallback: (_priority: number, work: Work) => schedule(work),
      unstable_cancelCallback: ({ id }: Task) => cancel(id),
      unstable_shouldYield: () => false,
      unstable_requestPaint: () => undefined,
      unstable_now: now,
      unstable_getCurrentPriorityLevel: () => 3,
    },
  });

  return {
    modules: {
      NativeIdleCallbacksCxx: { requestIdleCallback: schedule },
      NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
      NativePerformanceCxx: { now },
    },
    now,
    /** What the phone's clock shows. */
    date: () => PhoneDate.now(),
    /** The phone's clock is set. */
    shift: (by: number) => void (begin += by),
    add,
    cancel,
    /** Passes while work is done that holds everything else up. */
    spend: (duration: number) => void (time += duration),
    /** Runs the next timer, for which the clock jumps ahead, but no further than to this time; or waits for an answer. */
    tick(latest?: number) {
      const look = realNow();
      if (latest === undefined) time += Math.min(look - lastLook, WAIT);
      lastLook = look;
      let nextId = 0;
      let next: Timer = { at: Infinity, run: () => undefined };
      for (const [id, timer] of timers) if (timer.at < next.at) [nextId, next] = [id, timer];
      if (latest !== undefined) time = Math.max(Math.min(next.at, latest), time);
      if (next.at > time) return;
      time += WORK;
      if (next.every) next.at = time + next.every;
      else timers.delete(nextId);
      next.run();
    },
  };
}
