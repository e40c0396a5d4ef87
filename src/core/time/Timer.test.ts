import { Timer } from './Timer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function createTimer() {
  const callback = jest.fn();
  const timer = new Timer({ callback, duration: 1000 });
  const heard: string[] = [];
  timer.addStatusListener((status) => heard.push(status));
  return { callback, timer, heard };
}

test('a pause holds the rest of the time back', () => {
  const { callback, timer, heard } = createTimer();
  timer.start();
  jest.advanceTimersByTime(400);
  timer.pause();
  jest.advanceTimersByTime(5000);
  timer.resume();
  timer.pause(); // once only
  jest.advanceTimersByTime(599);
  expect(callback).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(heard).toEqual(['running', 'paused', 'resumed', 'finished']);
  expect(timer.getTimerStatus()).toBe(Timer.DISPOSED);
});

test('a stopped timer never fires and never starts again', () => {
  const { callback, timer, heard } = createTimer();
  timer.start();
  timer.stop();
  timer.start();
  timer.dispose();
  timer.start();
  jest.runAllTimers();
  expect(callback).not.toHaveBeenCalled();
  expect(heard).toEqual(['running', 'finished']);
});

test('a removed listener hears nothing more, the others do', () => {
  const { timer, heard } = createTimer();
  const other = jest.fn();
  const listener = timer.addStatusListener(() => listener.remove());
  timer.addStatusListener(other);
  timer.start();
  timer.pause();
  expect(heard).toEqual(['running', 'paused']);
  expect(other).toHaveBeenCalledTimes(2);
});

test('takes a new duration before it starts', () => {
  const { callback, timer } = createTimer();
  timer.reinit({ duration: 10 });
  timer.start();
  jest.advanceTimersByTime(10);
  expect(callback).toHaveBeenCalled();
});
