import { render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { WebView } from './index';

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
