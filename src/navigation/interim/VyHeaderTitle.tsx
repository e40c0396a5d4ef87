import type { ColorValue } from 'react-native';
import { useText, type TextDescriptor } from '#/i18n/messages';
import { H4 } from '#/ui/text/Text';

type Props = { title: TextDescriptor | string; color?: ColorValue };

/** Stands in for the kit's header title, and goes when that arrives. */
export function VyHeaderTitle({ title, color }: Props) {
  const text = useText();
  return (
    <H4 color={color} numberOfLines={1}>
      {typeof title === 'string' ? title : text(title)}
    </H4>
  );
}
