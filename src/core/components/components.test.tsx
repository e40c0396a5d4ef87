import { fireEvent, render, screen } from '@testing-library/react-native';
import { memo, type ComponentType } from 'react';
import { Text } from 'react-native';
import { addOptions } from './addOptions';
import { componentExtender } from './componentExtender';
import { getRawImageSource, isSVGURI, isURL } from './imageSource';
import { ButtonBoolSpace } from './ValueSpace';

const Label = ({ text }: { text: string }) => <Text>{text}</Text>;

test('a wrapper takes its options first, or none', () => {
  const wrap = addOptions<{ text: string }>((Component: ComponentType<{ text: string }>, options) =>
    componentExtender(Component, { text: options?.text ?? 'plain' }),
  );
  const MemoLabel = memo(Label);
  for (const [Wrapped, text] of [
    [wrap(Label), 'plain'],
    [wrap(MemoLabel), 'plain'],
    [wrap({ text: 'chosen' })(Label), 'chosen'],
  ] as const) {
    expect(render(<Wrapped />).getByText(text)).toBeVisible();
  }
});

test('the button flips the flag that its space holds', () => {
  render(<ButtonBoolSpace initialState={false}>{({ value }) => <Text>{value ? 'on' : 'off'}</Text>}</ButtonBoolSpace>);
  fireEvent.press(screen.getByText('Trigger'));
  expect(screen.getByText('on')).toBeVisible();
});

test.each([
  ['HTTPS://a.se/a.png', true, false],
  ['see http://a.se', true, false],
  ['https://a.se/a.xml', true, true],
  ['https://a.se/a.svg?size=2', true, true],
  ['a.svg', false, false],
  [undefined, false, false],
])('%s: address %s, drawing %s', (source, url, svg) => {
  expect([isURL(source), isSVGURI(source)]).toEqual([url, svg]);
});

test('takes the address out of a source', () => {
  const other = { id: 1 };
  expect([{ uri: 'a' }, { uri: '', source: 'b' }, other, 'c', null].map(getRawImageSource)).toEqual([
    'a',
    'b',
    other,
    'c',
    null,
  ]);
});
