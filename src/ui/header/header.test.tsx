import { fireEvent, render, screen } from '@testing-library/react-native';
import { back } from '#/core/navigation/navigationService';
import messages from '#/i18n/messages';
import { recordedChat } from '#/platform/chat/index.web';
import { IntercomService } from '#/services/chat/IntercomService';
import { HeaderTitleBeta } from './HeaderTitleBeta';
import { ScreenHeader } from './ScreenHeader';
import { VyHeaderBackButton } from './VyHeaderBackButton';
import { VyHeaderTitle } from './VyHeaderTitle';

jest.mock('#/core/navigation/navigationService');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 47 }) }));

test('the back button goes back, unless the screen has other plans', () => {
  const onPress = jest.fn();
  const { rerender } = render(<VyHeaderBackButton onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Previous' }));
  expect(onPress).toHaveBeenCalledWith();
  expect(back).not.toHaveBeenCalled();

  rerender(<VyHeaderBackButton />);
  fireEvent.press(screen.getByRole('button'));
  expect(back).toHaveBeenCalledTimes(1);
});

test.each([
  ['Own text', 'Own text'],
  [messages.app.commons.navigation.done, 'Done'],
  [undefined, 'TEXT_NOT_FOUND'],
])('a title of %p reads %p', (title, text) => {
  render(<VyHeaderTitle title={title} />);
  expect(screen.getByRole('heading')).toHaveTextContent(text);
});

test('without a title there is no empty heading', () => {
  render(<VyHeaderTitle title="" />);
  expect(screen.queryByRole('heading')).toBeNull();
});

test('a title has one beta mark at most', () => {
  const { rerender } = render(<HeaderTitleBeta title="Impact" />);
  expect(screen.getAllByText('BETA')).toHaveLength(1);
  rerender(<HeaderTitleBeta title="Impact" isBetaVisible={false} />);
  expect(screen.queryByText('BETA')).toBeNull();
});

test('a flow without a button of its own offers help', () => {
  IntercomService.setArticles([{ article_key: 'INTERCOM_ARTICLE_CREATE_STATION_ID', article_id: 7 }]);
  const { rerender } = render(<ScreenHeader title="Photo" subtitle="Step 1" progress={0.5} />);
  fireEvent.press(screen.getByRole('button', { name: 'Help' }));
  expect(recordedChat.at(-1)).toEqual(['presentArticle', '7']);

  rerender(<ScreenHeader title="Photo" subtitle="Step 1" isHideRHSButton />);
  expect(screen.queryByRole('button', { name: 'Help' })).toBeNull();
});
