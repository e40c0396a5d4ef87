import messages from '#/i18n/messages';
import type { RewardDrawing } from './rewardDrawings';

const { challenge, level, mission } = messages.app.overlay.card;

export const OVERLAY_ICON_MAP = {
  LEVEL: 'level',
  MISSION: 'mission',
  CHALLENGE: 'challenge',
} as const satisfies Record<string, RewardDrawing>;

export const OVERLAY_SUBTILE_MAP = { LEVEL: level.subtitle, MISSION: mission.subtitle, CHALLENGE: challenge.subtitle };
export const OVERLAY_TITLE_MAP = { LEVEL: level.title, MISSION: mission.title };
export const OVERLAY_TEXT_MAP = { LEVEL: level.text };
