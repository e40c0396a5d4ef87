const load = (path: string) => Object.entries(jest.requireActual<Record<string, unknown>>(path));
const emptyOf = (members: [string, unknown][]) => members.filter(([, member]) => member == null).map(([name]) => name);

const groups = [
  './button',
  './charts',
  './inputs',
  './inputs/country',
  './listItems',
  './modal',
  './progress',
  './sheet',
];

test.each(['./index', ...groups])('%s can be the first of the kit to load', (path) => {
  jest.isolateModules(() => {
    const members = load(path);
    expect(members.length).toBeGreaterThan(0);
    expect(emptyOf(members)).toEqual([]);
  });
});

test("the kit is whole when the app's entry has loaded it, and offers all that its groups do", () => {
  jest.isolateModules(() => {
    load('#/index');
    const kit = new Map(load('./index'));
    expect(emptyOf([...kit])).toEqual([]);
    for (const [name, member] of groups.flatMap(load)) expect([name, kit.get(name)]).toEqual([name, member]);
  });
});
