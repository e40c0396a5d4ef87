import { crashReporter } from '#/platform/crashReporter';

/** Reports the first failure of a run. What a phone can't do fails again at each try, all day long. */
export function reportingOnce() {
  let isTold = false;
  return (failure: unknown) => {
    if (!isTold) crashReporter.notify(failure);
    isTold = true;
  };
}
