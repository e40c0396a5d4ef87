import Svg, { Circle, G, Path } from 'react-native-svg';
import { lineIcons } from '#/assets/icons/lineIcons';
import { solidIcons } from '#/assets/icons/solidIcons';
import { colors } from '#/ui/theme/theme';
import { MarkerDisc } from './MarkerDisc';
import type { StationIcon } from './stationIcons';

const GLYPHS = {
  public: { d: solidIcons['recycle-filled'], isSolid: true },
  private: { d: solidIcons['home-filled'], isSolid: true },
  trashCan: { d: lineIcons.delete, isSolid: false },
};

const LOOKS: Record<StationIcon, { glyph: keyof typeof GLYPHS; ground: string; ink?: string }> = {
  public: { glyph: 'public', ground: colors.BRAND_GREEN_MEDIUM },
  private: { glyph: 'private', ground: colors.MAIN_BLUE_300 },
  privateRejected: { glyph: 'private', ground: colors.BRAND_RED },
  trashCan: { glyph: 'trashCan', ground: colors.MAIN_BROWN_300 },
  trashCanRejected: { glyph: 'trashCan', ground: colors.BRAND_RED },
  publicClosed: { glyph: 'public', ground: colors.BACKGROUND_CONFIRM_LIGHT, ink: colors.BRAND_GREEN_DARK },
  publicInactive: { glyph: 'public', ground: colors.MAIN_GRAY_500 },
  trashCanInactive: { glyph: 'trashCan', ground: colors.MAIN_GRAY_500 },
  privateInactive: { glyph: 'private', ground: colors.MAIN_GRAY_500 },
};

/** A station as a badge on the map. */
export function StationDrawing({ icon, size }: { icon: StationIcon; size: number }) {
  const { glyph, ground, ink = colors.MAIN_WHITE } = LOOKS[icon];
  const { d, isSolid } = GLYPHS[glyph];
  return (
    <MarkerDisc size={size}>
      <Svg width={size} height={size} viewBox="0 0 48 48">
        <Circle cx={24} cy={24} r={19} fill={ground} />
        <G transform="translate(12 12)">
          <Path
            d={d}
            fill={isSolid ? ink : 'none'}
            stroke={isSolid ? 'none' : ink}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </G>
      </Svg>
    </MarkerDisc>
  );
}
