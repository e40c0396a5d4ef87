test.each(['./index', '../modal/index'])('%s can be the first of the kit to load', (path) => {
  jest.isolateModules(() => {
    const members = Object.entries(jest.requireActual<Record<string, unknown>>(path));
    expect(members.filter(([, member]) => member === undefined)).toEqual([]);
    expect(members.length).toBeGreaterThan(0);
  });
});
