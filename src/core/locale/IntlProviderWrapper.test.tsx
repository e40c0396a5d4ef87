import { configureStore } from '@reduxjs/toolkit';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createLanguage, type Language } from '#/i18n/createLanguage';
import { loadLanguage } from '#/i18n/loadLanguage';
import messages, { formatMessage, intlDefualt, setIntl, useText } from '#/i18n/messages';
import { renderIn } from '#test/renderIn';
import IntlProviderWrapper from './IntlProviderWrapper';

jest.mock('#/i18n/loadLanguage');

const { save } = messages.app.commons.navigation;

function SaveLabel() {
  const text = useText();
  return <Text testID="label">{text(save)}</Text>;
}

/** Shows the label in the app's frame. Loads end when the test says so. */
function renderLabel() {
  const loads: Record<string, { end: (language?: Language) => void; fail: (error: Error) => void }> = {};
  jest.mocked(loadLanguage).mockImplementation(
    (code) =>
      new Promise((end, fail) => {
        loads[code] = { end, fail };
      }),
  );
  const store = configureStore({
    reducer: { appSettings: (state = { locale: 'en' }, action) => ('locale' in action ? action : state) },
  });
  renderIn(
    store,
    <IntlProviderWrapper>
      <SaveLabel />
    </IntlProviderWrapper>,
  );
  return {
    choose: (locale: string) => act(async () => void store.dispatch({ type: 'choose', locale })),
    arrive: (code: string, text?: string) =>
      act(async () => loads[code]!.end(text ? createLanguage(code, { [save.id]: text }) : undefined)),
    fail: (code: string) => act(async () => loads[code]!.fail(new Error('offline'))),
  };
}

const shown = () => [screen.getByTestId('label').props.children, formatMessage(save)];

afterEach(() => setIntl(intlDefualt));

test('shows the texts in force until those of the chosen language arrive', async () => {
  const { choose, arrive } = renderLabel();
  await choose('sv');
  expect(shown()).toEqual(['Save', 'Save']);
  await arrive('sv', 'Spara');
  expect(shown()).toEqual(['Spara', 'Spara']);
});

test('after quick switches the last choice stays, whichever arrives last', async () => {
  const { choose, arrive } = renderLabel();
  await choose('sv');
  await choose('da');
  await arrive('da', 'Gem');
  await arrive('sv', 'Spara');
  expect(shown()).toEqual(['Gem', 'Gem']);
});

test('a code without texts and a failed load change nothing', async () => {
  const { choose, arrive, fail } = renderLabel();
  await choose('sv');
  await arrive('sv', 'Spara');
  await choose('en_gb');
  await arrive('en_gb');
  await choose('da');
  await fail('da');
  expect(shown()).toEqual(['Spara', 'Spara']);
});
