import type { Answers } from './modules';

export type Members = { functions: string[]; asyncFunctions: string[]; fields: string[] };

/** What an Expo module defines natively. */
export type ExpoModule = Members & { classes: Record<string, Members>; props: string[]; events: string[] };

type Listener = (...args: unknown[]) => void;

/** Expo's own classes, which its native core gives to JavaScript. */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    if (!this.#listeners.has(event)) this.#listeners.set(event, new Set());
    this.#listeners.get(event)!.add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.#listeners.get(event)?.delete(listener);
  }
  emit(event: string, ...args: unknown[]) {
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener.apply(this, args);
  }
}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

function addMembers(target: object, { functions, asyncFunctions }: Members) {
  for (const name of functions) Object.assign(target, { [name]: () => undefined });
  for (const name of asyncFunctions) Object.assign(target, { [name]: async () => undefined });
}

/** The global `expo`. Its modules have what the phone's own code defines, and answer nothing but what `answers` says. */
export function createExpo(definitions: Record<string, ExpoModule>, answers: Answers) {
  const modules: Record<string, NativeModule> = {};
  for (const [name, { classes, ...members }] of Object.entries(definitions)) {
    const module = new NativeModule();
    addMembers(module, members);
    // A view's functions stand among the module's.
    const ViewPrototypes = new Proxy({}, { get: () => ({ ...module }) });
    modules[name] = Object.assign(module, { ViewPrototypes, __expo_module_name__: name }, answers[name]);
    for (const [className, own] of Object.entries(classes)) {
      const Class = class extends SharedObject {};
      const answer = answers[name]?.[className];
      addMembers(Class.prototype, own);
      Object.assign(Class.prototype, answer);
      Object.assign(module, { [className]: typeof answer === 'function' ? answer : Class });
    }
  }
  const viewConfig = ({ props, events }: ExpoModule) => ({
    validAttributes: Object.fromEntries(props.map((prop) => [prop, true])),
    directEventTypes: Object.fromEntries(
      events.map((event) => [event.replace('on', 'top'), { registrationName: event }]),
    ),
  });
  return {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    modules,
    getViewConfig: (name: string) => definitions[name] && viewConfig(definitions[name]),
  };
}
