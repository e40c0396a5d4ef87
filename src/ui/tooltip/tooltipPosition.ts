import { SIDES } from '#/core/limits';
import { Rect } from '#/core/components/Rect';
import { windowHeight, windowWidth } from '../theme/scaling';

/** Kept free at the screen's edges. */
export const screenBoundriesPadding = 16;
/** Kept free between the arrow and the tooltip's left and right edges. */
export const cursorTooltipPadding = 16;

/** A side of the anchor with its free area. */
export type SideArea = { side: (typeof SIDES)[keyof typeof SIDES]; value: number };

type Anchor = { childrenWidth: number; childrenHeight: number; childrenPosX: number; childrenPosY: number };

/** Puts a tooltip above or below its anchor, where there is more room, reaching away from the nearer screen edge. */
export function getTooltipPosition({
  childrenWidth,
  childrenHeight,
  childrenPosX,
  childrenPosY,
  tooltipWidth,
  tooltipHeight,
}: Anchor & { tooltipWidth: number; tooltipHeight: number }) {
  const screen = new Rect(windowWidth, windowHeight).shrink(screenBoundriesPadding, screenBoundriesPadding);
  const anchor = new Rect(childrenWidth, childrenHeight);
  const space = screen.getSpaceAroundRect(anchor, { x: childrenPosX, y: childrenPosY });
  const pick = (side: SideArea['side']): SideArea => ({ side, value: space[side].getArea() });
  const [above, below] = [pick(SIDES.TOP), pick(SIDES.BOTTOM)];
  const [left, right] = [pick(SIDES.LEFT), pick(SIDES.RIGHT)];
  const vertical = above.value > below.value ? above : below;
  const horizontal = left.value < right.value ? left : right;

  const center = childrenPosX + childrenWidth / 2;
  const rightmost = windowWidth - screenBoundriesPadding - tooltipWidth;
  const reachingLeft = center - tooltipWidth;
  return {
    x: horizontal === right ? Math.min(center, rightmost) : reachingLeft < 0 ? screenBoundriesPadding : reachingLeft,
    y: vertical === below ? childrenPosY + childrenHeight : childrenPosY - tooltipHeight,
    selectedSquares: [vertical, horizontal] as const,
  };
}

type CursorMeasures = {
  childrenWidth: number;
  childrenPosX: number;
  tooltipWidth: number;
  cursorWidth: number;
  tooltipPosCalculatedX: number;
};

/** How far from the tooltip's left edge its arrow stands: under the anchor's centre, off the round corners. */
export function getTooltipCursorPosition({
  childrenWidth,
  childrenPosX,
  tooltipWidth,
  cursorWidth,
  tooltipPosCalculatedX,
}: CursorMeasures) {
  const underCenter = childrenPosX + childrenWidth / 2 - tooltipPosCalculatedX - cursorWidth / 2;
  const rightmost = tooltipWidth - cursorTooltipPadding - cursorWidth;
  return { x: underCenter < cursorTooltipPadding ? cursorTooltipPadding : Math.min(underCenter, rightmost) };
}
