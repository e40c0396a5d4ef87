export async function readBase64(address: string): Promise<string> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`Nothing to read at ${address}`);
  const content = await answer.blob();
  const dataAddress = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
  return dataAddress.slice(dataAddress.indexOf(',') + 1);
}
