export async function isUrlFound(url: string): Promise<boolean> {
  try {
    const { status } = await fetch(url, { cache: 'no-cache', credentials: 'omit' });
    return status === 200;
  } catch {
    return false;
  }
}
