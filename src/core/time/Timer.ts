export type TimerStatus = 'notStarted' | 'running' | 'paused' | 'resumed' | 'finished' | 'disposed';

type StatusCallback = (status: TimerStatus, timer: Timer) => void;

export type TimerStatusListener = {
  callback: StatusCallback;
  /** Takes the listener off its timer. */
  remove: () => void;
};

type Task = { callback: () => void; duration: number };

/** Runs its callback once, after `duration` milliseconds. Can be paused once on the way. */
export class Timer {
  static readonly NOT_STARTED = 'notStarted';
  static readonly RUNNING = 'running';
  static readonly PAUSED = 'paused';
  static readonly RESUMED = 'resumed';
  static readonly FINISHED = 'finished';
  static readonly DISPOSED = 'disposed';

  status: TimerStatus = Timer.NOT_STARTED;
  /** None once the timer is disposed. */
  listeners?: TimerStatusListener[] = [];
  callback?: () => void;
  duration?: number;
  remaining?: number;
  startedAt?: number;
  timerId?: ReturnType<typeof setTimeout>;

  constructor(task: Task) {
    this.reinit(task);
  }

  start(): void {
    if (this.status === Timer.NOT_STARTED) this.run(Timer.RUNNING);
  }

  stop(): void {
    clearTimeout(this.timerId);
    this.setStatus(Timer.FINISHED);
  }

  pause(): void {
    if (this.status !== Timer.RUNNING) return;
    clearTimeout(this.timerId);
    this.remaining = this.remaining! - (Date.now() - this.startedAt!);
    this.setStatus(Timer.PAUSED);
  }

  resume(): void {
    if (this.status === Timer.PAUSED) this.run(Timer.RESUMED);
  }

  dispose(): void {
    if (this.status === Timer.DISPOSED) return;
    this.stop();
    this.listeners = undefined;
    this.callback = undefined;
    this.duration = undefined;
    this.remaining = undefined;
    this.startedAt = undefined;
    this.timerId = undefined;
    this.setStatus(Timer.DISPOSED);
  }

  getTimerStatus(): TimerStatus {
    return this.status;
  }

  addStatusListener(callback: StatusCallback): TimerStatusListener {
    const listener: TimerStatusListener = {
      callback,
      remove: () => {
        this.listeners = this.listeners?.filter((other) => other !== listener);
      },
    };
    this.listeners?.push(listener);
    return listener;
  }

  /** A new duration counts from the next start or resume on. */
  reinit({ callback, duration }: Partial<Task>): void {
    if (callback) this.callback = callback;
    if (duration !== undefined) {
      this.duration = duration;
      this.remaining = duration;
    }
  }

  private run(status: TimerStatus): void {
    this.startedAt = Date.now();
    this.timerId = setTimeout(() => {
      this.callback?.();
      this.dispose();
    }, this.remaining);
    this.setStatus(status);
  }

  private setStatus(status: TimerStatus): void {
    if (status === this.status) return;
    this.status = status;
    this.listeners?.forEach(({ callback }) => callback(status, this));
  }
}
