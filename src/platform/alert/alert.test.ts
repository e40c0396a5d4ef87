import { alert, openAlerts, simulateAlertPress } from './index';

test('a press closes the alert first and then speaks, so that an answer may open the next one', () => {
  const answers: string[] = [];
  alert('Leave?', 'The photo is lost.', [
    { text: 'Stay', style: 'cancel', onPress: () => answers.push('stay') },
    {
      text: 'Leave',
      onPress: () => {
        answers.push('leave');
        alert('Gone');
      },
    },
  ]);
  simulateAlertPress('Leave');
  expect(answers).toEqual(['leave']);
  expect(openAlerts.map(({ title }) => title)).toEqual(['Gone']);
  simulateAlertPress('OK');
  expect(openAlerts).toEqual([]);
  expect(() => simulateAlertPress('OK')).toThrow('No open alert');
});
