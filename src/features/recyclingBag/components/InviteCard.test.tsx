import { screen } from '@testing-library/react-native';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { InviteCard } from './InviteCard';

test.each([
  ['somebody', { fullname: 'Anna' }, 'Anna invited you to join'],
  ['a user who is gone, as phones have saved it', null, 'Someone invited you to join'],
])('an invitation by %s', (_case, creator, note) => {
  const item = { _id: 'home', data: { name: 'Family', color: '#CCE4FF', creator } };
  renderIn(makeStore(), <InviteCard item={item} />);
  expect(screen.getByText(note)).toBeTruthy();
});
