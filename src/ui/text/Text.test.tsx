import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { createLanguage } from '#/i18n/createLanguage';
import { LanguageContext } from '#/i18n/messages';
import { H1, H4, P, Text } from './Text';
import { getTextStylesSerializable } from './textStyles';
import { useTitleCaseStyle } from './useTitleCaseStyle';

test.each([
  [<Text key="type">Hi</Text>, { fontSize: 16, lineHeight: expect.closeTo(24, 1), color: '#101318' }],
  [
    <H4 key="caller" type="paragraph-small" color="red" style={{ fontSize: 15 }}>
      Hi
    </H4>,
    { fontSize: 15, lineHeight: expect.closeTo(21, 1), color: 'red' },
  ],
  [
    <P key="style" color="red" style={{ color: 'blue' }}>
      Hi
    </P>,
    { color: 'blue' },
  ],
])('the type gives way to the colour, and both to the style', (text, style) => {
  render(text);
  expect(StyleSheet.flatten(screen.getByText('Hi').props.style)).toMatchObject(style);
});

test('a text begins at the left in every language, unless its style or the text around it says otherwise', () => {
  render(
    <View>
      <P style={{ textAlign: 'center' }}>
        <H4>Ann</H4> invites you
      </P>
      <P>Alone</P>
    </View>,
  );
  const alignOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).textAlign;
  expect([alignOf('Ann'), alignOf('Alone')]).toEqual([undefined, 'left']);
});

test.each([
  ['en', 'capitalize'],
  ['en_GB', 'capitalize'],
  ['fr', undefined],
])('the words of a small title in "%s": %s', (locale, textTransform) => {
  const Title = () => <H4 style={useTitleCaseStyle()}>Terms of use</H4>;
  render(
    <LanguageContext value={createLanguage(locale, {})}>
      <Title />
    </LanguageContext>,
  );
  expect(StyleSheet.flatten(screen.getByText('Terms of use').props.style).textTransform).toBe(textTransform);
});

test.each([
  ['no room of its own', {}, { paddingTop: 5, marginTop: -5 }],
  ['padding all around', { padding: 16, marginVertical: 4 }, { paddingTop: 21, marginTop: -1 }],
  ['lines that are high enough', { lineHeight: 48 }, { paddingTop: undefined, marginTop: undefined }],
])('an iPhone cuts no accent off a title with %s, which stays where it was', (_, own, expected) => {
  render(<H1 style={own}>Återvinn</H1>);
  const { paddingTop, marginTop } = StyleSheet.flatten(screen.getByText('Återvinn').props.style) as TextStyle;
  const rounded = (length: unknown) => (typeof length === 'number' ? Math.round(length) : length);
  expect({ paddingTop: rounded(paddingTop), marginTop: rounded(marginTop) }).toEqual(expected);
});

test('the styles for HTML are copies', () => {
  getTextStylesSerializable().p.fontSize = 1;
  expect(getTextStylesSerializable().p.fontSize).toBe(16);
});
