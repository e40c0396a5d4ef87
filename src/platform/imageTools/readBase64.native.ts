import { File, Paths } from 'expo-file-system';

async function fileAt(address: string): Promise<File> {
  if (address.startsWith('http')) return File.downloadFileAsync(address, Paths.cache, { idempotent: true });
  return new File(address.startsWith('/') ? `file://${address}` : address);
}

export const readBase64 = async (address: string): Promise<string> => (await fileAt(address)).base64();
