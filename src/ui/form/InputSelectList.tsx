import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { VyCheckboxGreenFilled } from '../checkbox/VyCheckboxGreenFilled';
import { H4, H5, P } from '../text/Text';
import { moderateScale, verticalScale } from '../theme/scaling';
import type { FieldInput, FieldMeta } from './fieldBinding';

type Item = { label: string; isChecked: boolean; onPress: () => void };

type Props = {
  label?: string;
  /** Its value is the list of the chosen options' values. */
  input?: FieldInput;
  meta?: FieldMeta;
  options: readonly { label: string; value: unknown }[];
  renderListItem?: (item: Item) => ReactNode;
  withSelectAll?: boolean;
};

/** An open list of check boxes. */
export function InputSelectList({ label, input, options, renderListItem, withSelectAll = true }: Props) {
  const text = useText();
  const chosen: unknown[] = Array.isArray(input?.value) ? input.value : [];
  const isAllChosen = chosen.length === options.length;

  const toggle = (value: unknown) => {
    const index = chosen.indexOf(value);
    input?.onChange?.(index < 0 ? [...chosen, value] : chosen.filter((_value, other) => other !== index));
  };
  const toggleAll = () => input?.onChange?.(isAllChosen ? [] : options.map(({ value }) => value));

  return (
    <View style={styles.list}>
      {label ? <H5 style={styles.label}>{label}</H5> : null}
      {withSelectAll && (
        <Row
          label={text(messages.app.commons.list.selectAll)}
          isChecked={isAllChosen}
          onPress={toggleAll}
          LabelComponent={H4}
        />
      )}
      {options.map((option, index) => {
        const item = {
          label: option.label,
          isChecked: chosen.includes(option.value),
          onPress: () => toggle(option.value),
        };
        return (
          <View key={String(option.value || index)} style={styles.list}>
            {renderListItem ? renderListItem(item) : <Row {...item} />}
          </View>
        );
      })}
    </View>
  );
}

const Row = ({ label, isChecked, onPress, LabelComponent = P }: Item & { LabelComponent?: typeof P }) => (
  <Touchable role="checkbox" aria-checked={isChecked} onPress={onPress} style={styles.row}>
    <VyCheckboxGreenFilled value={isChecked} checkboxStyle={styles.box} />
    <LabelComponent style={styles.text}>{label}</LabelComponent>
  </Touchable>
);

const styles = StyleSheet.create({
  list: { width: '100%' },
  label: { marginBottom: verticalScale(3) },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', paddingVertical: verticalScale(10) },
  box: { marginRight: moderateScale(16) },
  text: { flex: 1 },
});
