/** What a module gives at the start of the app, without what earlier tests have left in it. */
export function anew<Module>(load: () => Module): Module {
  let module!: Module;
  jest.isolateModules(() => void (module = load()));
  return module;
}
