import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { InputTextError, InputTextLabel } from '#/ui/form/InputWrapper';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { PS } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';

type Props = {
  label: string;
  options: { id: string; name: string }[];
  /** The choice has changed. */
  onChoose?: (id: string) => void;
  input?: FieldInput<string>;
  meta?: FieldMeta;
};

/** One choice in a form, with all options in sight. */
export function ChoiceChips({ label, options, onChoose, input, meta }: Props) {
  function choose(id: string) {
    if (id === input?.value) return;
    input?.onChange?.(id);
    onChoose?.(id);
  }
  return (
    <View>
      <InputTextLabel>{label}</InputTextLabel>
      <AccessibleView role="radiogroup" aria-label={label} style={styles.chips}>
        {options.map(({ id, name }) => {
          const isChosen = id === input?.value;
          return (
            <Touchable
              key={id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => choose(id)}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <PS color={isChosen ? colors.TEXT_WHITE : undefined}>{name}</PS>
            </Touchable>
          );
        })}
      </AccessibleView>
      <InputTextError {...meta} />
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XS, marginTop: sizes.SPACING_XXS },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: 22,
  },
  chosen: { borderColor: colors.TEXT_GREEN, backgroundColor: colors.TEXT_GREEN },
});
