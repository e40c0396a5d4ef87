import { navigationRef } from '#/core/navigation/navigationService';

/** For workflows that run without screens: this one is in front from now on, until the answer is called. */
export function mockCurrentRoute(name: string) {
  const mocks = [
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true),
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: name, name }),
  ];
  return () => mocks.forEach((mock) => mock.mockRestore());
}
