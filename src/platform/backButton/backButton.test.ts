import { backButton, simulateBackButton } from './index';

test('the last subscriber decides first, and who has left is not asked', () => {
  const asked: string[] = [];
  const ask = (name: string, isHandled: boolean) => () => {
    asked.push(name);
    return isHandled;
  };
  backButton.subscribe(ask('screen', true));
  const closeSheet = backButton.subscribe(ask('sheet', true));
  backButton.subscribe(ask('toast', false));
  expect(simulateBackButton()).toBe(true);
  closeSheet();
  simulateBackButton();
  expect(asked).toEqual(['toast', 'sheet', 'toast', 'screen']);
});
