import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { Pressable } from '#/ui/button/Pressable';
import type { FieldInput } from '#/ui/form/fieldBinding';
import { InputTextLabel } from '#/ui/form/InputWrapper';
import { SliderPicker } from '#/ui/selectors/SliderPicker';
import { FN, H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

export const PACKAGE_SIZES = ['xs', 's', 'm', 'l', 'xl'];
const MARKS = PACKAGE_SIZES.map((_, index) => index + 1);

export function SizeInput({ label, input }: { label: string; input?: FieldInput<string> }) {
  const text = useText();
  const mark = PACKAGE_SIZES.indexOf(input?.value ?? '') + 1 || 1;
  return (
    <View>
      <InputTextLabel {...silent}>{label}</InputTextLabel>
      <SliderPicker
        accessibilityLabel={label}
        trackMarks={MARKS}
        value={mark}
        valueText={PACKAGE_SIZES[mark - 1]!.toUpperCase()}
        onValueChange={(chosen) => input?.onChange?.(PACKAGE_SIZES[Number(chosen) - 1]!)}
      />
      <View {...silent} style={styles.names}>
        {PACKAGE_SIZES.map((size) => (
          <Pressable
            key={size}
            accessible={false}
            tabIndex={-1}
            hitSlop={sizes.SPACING_XS}
            onPress={() => input?.onChange?.(size)}
          >
            <H5 color={size === input?.value ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT} style={styles.name}>
              {size.toUpperCase()}
            </H5>
          </Pressable>
        ))}
      </View>
      <FN color={colors.TEXT_GREY_LIGHT}>{text(messages.app.scanner.addPackage.size.hint)}</FN>
    </View>
  );
}

const styles = StyleSheet.create({
  names: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: -sizes.SPACING_XS,
    marginBottom: sizes.SPACING_XS,
  },
  name: { width: 36, textAlign: 'center' },
});
