import { render } from '@testing-library/react-native';
import { Motion } from '#/platform/motion';
import { FadeInWrapper } from './FadeInWrapper';

jest.mock('#/platform/motion', () => ({ Motion: jest.fn(() => null) }));

test('content appears once, at the pace that it was mounted with', () => {
  const { rerender } = render(<FadeInWrapper delay={100} duration={400} />);
  rerender(<FadeInWrapper duration={5000} />);
  const appearance = { of: 'opacity', from: 0, to: 1, delay: 100, duration: 400 };
  expect(jest.mocked(Motion).mock.calls.map(([props]) => props)).toEqual([appearance, appearance]);
});
