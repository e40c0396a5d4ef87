import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { InviteCard } from './InviteCard';

test.each([
  ['somebody', { fullname: 'Anna' }, 'Anna invited you to join'],
  ['a user who is gone, as phones have saved it', null, 'Someone invited you to join'],
])('an invitation by %s', (_case, creator, note) => {
  const item = { _id: 'home', data: { name: 'Family', color: '#CCE4FF', creator } };
  render(
    <Provider store={configureStore({ reducer: () => ({}) })}>
      <InviteCard item={item} />
    </Provider>,
  );
  expect(screen.getByText(note)).toBeTruthy();
});
