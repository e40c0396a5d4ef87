import { simulateBackButton } from '../backButton';
import { alert, closeAlerts, openAlerts, simulateAlertPress } from './index';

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

test('the way out comes first in every question; the back button takes it, and closes a mere message', () => {
  const answers: string[] = [];
  alert('Register?', undefined, [
    { text: 'Yes', onPress: () => answers.push('yes') },
    { text: 'No', style: 'cancel', onPress: () => answers.push('no') },
  ]);
  expect(openAlerts[0]!.buttons.map(({ text }) => text)).toEqual(['No', 'Yes']);
  alert('Mind that a station is private.');
  expect([1, 2, 3].map(simulateBackButton)).toEqual([true, true, false]);
  expect(answers).toEqual(['no']);
});

test('closed from outside, a question hears its no, and a message nothing', () => {
  const answers: string[] = [];
  alert('Delete?', undefined, [
    { text: 'Delete', style: 'destructive', onPress: () => answers.push('delete') },
    { text: 'Cancel', style: 'cancel', onPress: () => answers.push('cancel') },
  ]);
  alert('Saved', undefined, [{ text: 'Fine', onPress: () => answers.push('fine') }]);
  closeAlerts();
  expect({ answers, openAlerts }).toEqual({ answers: ['cancel'], openAlerts: [] });
});
