import { readFileSync } from 'node:fs';

/** What Linux tells of another process. */
function tell(pid, file) {
  try {
    return readFileSync(`/proc/${pid}/${file}`, 'utf8');
  } catch {
    return '';
  }
}

const parentOf = (pid) => tell(pid, 'status').match(/^PPid:.*/m)?.[0];

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch ({ code }) {
    return code !== 'ESRCH';
  }
}

/**
 * For `npm start` and `npm run dev`, which npm's shell hands no signal on to. What another script has started is meant to
 * stay when that ends.
 */
export function whenNpmHasGone(act) {
  const script = process.env.npm_lifecycle_script;
  if (!/npm-cli\.js$/.test(process.env.npm_execpath) || !/^node tools\/start\.mjs( --dev)?$/.test(script)) return;
  const { ppid } = process;
  // Between the two there may be a shell, which a killed npm leaves behind.
  const isShell = tell(ppid, 'cmdline').includes(script);
  // Windows goes on naming a parent that has gone.
  const starters = () => [process.ppid, isRunning(ppid), isShell && parentOf(ppid)].join();
  const before = starters();
  const timer = setInterval(() => {
    if (starters() === before) return;
    clearInterval(timer);
    act();
  }, 50).unref();
}
