import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { ColorSelector } from '#/ui/ColorSelector';
import { colors } from '#/ui/theme/theme';

export const recyclingBagColors = [
  colors.BACKGROUND_HIGHTLIGH_LIGHT,
  colors.BRAND_PURPLE,
  colors.BRAND_PINK,
  '#FFCBBC',
  colors.BRAND_BEIGE,
  colors.BRAND_GREEN_DARK,
  colors.BACKGROUND_WARNING_LIGHT,
  colors.BACKGROUND_WARNING_MEDIUM,
] as const;

const { beige, blue, darkGreen, lightYellow, lilac, peach, pink, yellow } = messages.app.household.colorSelector;

/** In the order of the colours. */
const NAMES = [blue, lilac, pink, peach, beige, darkGreen, lightYellow, yellow];

type Props = { label: string; color: string; onChoose: (color: string) => void };

/** A colour that is not on offer marks the first one. */
export function BagColors({ label, color, onChoose }: Props) {
  const text = useText();
  return (
    <ColorSelector
      label={label}
      data={recyclingBagColors}
      names={NAMES.map((name) => text(name))}
      defaultActiveIndex={Math.max(
        0,
        recyclingBagColors.findIndex((offered) => offered === color),
      )}
      onPress={(chosen) => {
        onChoose(chosen);
        keyboard.hide();
      }}
    />
  );
}
