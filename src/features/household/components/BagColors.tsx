import { recyclingBagColors } from '#/core/limits';
import { keyboard } from '#/platform/keyboard';
import { ColorSelector } from '#/ui/ColorSelector';

type Props = { label: string; color: string; onChoose: (color: string) => void };

/** A colour that is not on offer marks the first one. */
export const BagColors = ({ label, color, onChoose }: Props) => (
  <ColorSelector
    label={label}
    data={recyclingBagColors}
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
