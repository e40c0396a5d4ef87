import { render, waitFor } from '@testing-library/react-native';
import { PdfView } from './index.native';

const mockConfig = jest.fn();
jest.mock('react-native-blob-util', () => ({
  fs: { dirs: { CacheDir: '/cache' }, unlink: async () => {} },
  config(options: object) {
    mockConfig(options);
    return { fetch: () => ({ progress: async () => ({ respInfo: { status: 404 } }) }) };
  },
}));

test('a download checks the certificate, and tells of a document that is not there', async () => {
  const onError = jest.fn();
  render(<PdfView uri="https://example.com/receipt.pdf" accessibilityLabel="Receipt" onError={onError} />);
  await waitFor(() => expect(onError).toHaveBeenCalled());
  expect(mockConfig).toHaveBeenCalledWith(expect.objectContaining({ trusty: false }));
});
