import { render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { WebView } from './index';
import { readTrustedMessage } from './readTrustedMessage.web';

const frame = () => screen.UNSAFE_queryAllByType('iframe' as unknown as ComponentType<{ sandbox: string }>)[0];

test.each([
  ['https://example.com/terms?a=b', true],
  ['http://example.com', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['data:text/html,<script>alert(1)</script>', false],
  ['file:///etc/passwd', false],
  ['/app/', false],
])('%p is shown: %p', (uri, isShown) => {
  render(<WebView source={{ uri }} startInLoadingState />);
  expect(Boolean(frame())).toBe(isShown);
});

test('a page has no rights over the app', () => {
  render(<WebView source={{ uri: 'https://example.com' }} />);
  expect(frame()!.props.sandbox).not.toMatch(/same-origin|top-navigation/);
});

describe('a message', () => {
  const OPENED = 'https://bank.example';
  const app = {} as { parent: object };
  app.parent = app;
  const page = { parent: app } as Window;

  test.each([
    ['the page', page, OPENED, '{"a":1}'],
    ['a frame within it', { parent: { parent: page } }, OPENED, '{"a":1}'],
    ['the page, gone to another site', page, 'https://other.example', undefined],
    ['a frame beside it', { parent: app }, OPENED, undefined],
    ['a window that has closed', null, OPENED, undefined],
  ])('from %s', (_, source, origin, heard) => {
    expect(readTrustedMessage({ source, origin, data: { a: 1 } } as MessageEvent, page, [OPENED, undefined])).toBe(
      heard,
    );
  });
});
