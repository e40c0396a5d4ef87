/** An id in the form of a version-4 UUID, made of the time and of chance. Not for secrets. */
export function createUUID(): string {
  let time = Date.now();
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor((time + Math.random() * 16) % 16);
    time = Math.floor(time / 16);
    return (place === 'x' ? digit : (digit % 4) + 8).toString(16);
  });
}
