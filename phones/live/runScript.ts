import { inspect } from 'node:util';

const AsyncFunction = Object.getPrototypeOf(async () => {}).constructor as FunctionConstructor;

/** Runs a line of JavaScript that knows these names, and tells what it gives. */
export async function runScript(code: string, scope: object) {
  const [names, values] = [Object.keys(scope), Object.values(scope)];
  let run;
  try {
    run = new AsyncFunction(...names, `return (${code}\n)`);
  } catch {
    run = new AsyncFunction(...names, code);
  }
  const result = await run(...values);
  return result === undefined ? '' : inspect(result, { depth: 4, maxStringLength: 2000, breakLength: 120 });
}
