import { act, fireEvent, screen } from '@testing-library/react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { SafeAreaProvider } from '#/platform/safeArea';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Questionnaire } from './Questionnaire';

/** Of a type that this version has no input for, so that they need no answer. */
const survey = ['Bottles?', 'Cans?', 'Wishes?'].map((question) => ({ id: question, question, type: '', options: [] }));

test('a double tap on "Next" leaves the next question to be read, the last one too', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  const onSubmit = jest.fn();
  renderIn(
    makeStore(),
    <SafeAreaProvider>
      <Questionnaire item={{ survey } as Partial<NewsItem> as NewsItem} inProgress={false} onSubmit={onSubmit} />
    </SafeAreaProvider>,
  );
  const nativeEvent = { pageX: 300, pageY: 700 };
  for (const name of ['Next', 'Next', 'Submit answers']) {
    expect(onSubmit).not.toHaveBeenCalled();
    clock.mockReturnValue(Date.now() + 1000);
    await act(async () => void fireEvent.press(screen.getByRole('button', { name }), { nativeEvent }));
    const now = screen.getByRole('button', { name: /Next|Submit answers/ });
    await act(async () => void fireEvent.press(now, { nativeEvent }));
  }
  expect(onSubmit).toHaveBeenCalled();
});
