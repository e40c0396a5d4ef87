import type { LayoutRectangle } from 'react-native';
import { CURSOR_WIDTH } from './Cursor';
import {
  cursorTooltipPadding,
  getTooltipCursorPosition,
  getTooltipPosition,
  screenBoundriesPadding,
} from './tooltipPosition';

export type TooltipPreferences = {
  /** The arrow stands near an end of the tooltip instead of under the anchor's centre. */
  topRightArrow?: boolean;
  topLeftArrow?: boolean;
  /** The tooltip stands at a side of the screen, wherever its anchor is. */
  isFullScreenForceLeft?: boolean;
  isFullScreenForceRight?: boolean;
};

/** Where a tooltip and its arrow stand, and on which side of the anchor. Until it has a size, only the side counts. */
export function placeTooltip(
  anchor: LayoutRectangle,
  { width, height } = { width: 0, height: 0 },
  { topRightArrow, topLeftArrow, isFullScreenForceLeft, isFullScreenForceRight }: TooltipPreferences,
  windowWidth: number,
) {
  const childrenBox = { childrenWidth: anchor.width, childrenPosX: anchor.x };
  const { selectedSquares, ...computed } = getTooltipPosition({
    ...childrenBox,
    childrenHeight: anchor.height,
    childrenPosY: anchor.y,
    tooltipWidth: width,
    tooltipHeight: height,
  });

  let x = moveIntoReach(computed.x, anchor.x + anchor.width / 2, width, windowWidth);
  if (isFullScreenForceLeft) x = screenBoundriesPadding / 2;
  else if (isFullScreenForceRight) x = anchor.width - width + screenBoundriesPadding / 2;

  let { x: cursorX } = getTooltipCursorPosition({
    ...childrenBox,
    tooltipWidth: width,
    cursorWidth: CURSOR_WIDTH,
    tooltipPosCalculatedX: x,
  });
  if (topRightArrow) cursorX = width - 2 * CURSOR_WIDTH;
  else if (topLeftArrow) cursorX = 2 * CURSOR_WIDTH;

  return { x, y: computed.y, side: selectedSquares[0].side, cursorX };
}

/** Moves a tooltip sideways, as far as its arrow needs to stand right under the anchor's centre. */
function moveIntoReach(x: number, anchorCenter: number, width: number, windowWidth: number) {
  const nearest = cursorTooltipPadding + CURSOR_WIDTH / 2;
  const moved = Math.min(Math.max(x, anchorCenter + nearest - width), anchorCenter - nearest);
  return Math.max(0, Math.min(moved, windowWidth - width));
}
