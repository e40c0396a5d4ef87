import assert from 'node:assert/strict';
import type { RunningApp } from '../startApp';

/** The whole of it can be seen without any scrolling: the system's bar, the keyboard or what stands `above` ends it. */
export async function expectInSight({ find, pass, views }: RunningApp, name: string, above?: string) {
  await find(name);
  await pass(1000); // it may still move
  const { x, y, width, height } = views.boundsOf(await find(name));
  const screen = views.screen();
  const { size } = screen;
  const [start, end] = [size.insets.left, size.width - size.insets.right];
  const ends = [screen.room().height, size.height - size.insets.bottom];
  if (above) ends.push(views.boundsOf(await find(above)).y);
  const place = `"${name}" lies at ${x}, ${y}, is ${width} x ${height}, and there is room to ${ends.join(', ')}`;
  assert.ok(x >= start && y >= 0 && x + width <= end && y + height <= Math.min(...ends), place);
}
