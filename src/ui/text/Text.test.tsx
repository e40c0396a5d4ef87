import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { H4, P, Text } from './Text';
import { getTextStylesSerializable } from './textStyles';

test.each([
  [<Text key="type">Hi</Text>, { fontSize: 16, lineHeight: 24, color: '#101318' }],
  [
    <H4 key="caller" type="paragraph-small" color="red" style={{ fontSize: 15 }}>
      Hi
    </H4>,
    { fontSize: 15, lineHeight: 21, color: 'red' },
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

test('the styles for HTML are copies', () => {
  getTextStylesSerializable().p.fontSize = 1;
  expect(getTextStylesSerializable().p.fontSize).toBe(16);
});
