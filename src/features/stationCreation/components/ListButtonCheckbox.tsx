import { StyleSheet } from 'react-native';
import { ButtonCheckbox } from '#/ui/button/ButtonCheckbox';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { sizes } from '#/ui/theme/theme';

type Props = {
  options: { label: string; description?: string; value: string }[];
  value?: string;
  onChange: (value: string) => void;
  accessibilityLabel?: string;
};

export const ListButtonCheckbox = ({ options, value: chosen, onChange, accessibilityLabel }: Props) => (
  <AccessibleView role="radiogroup" aria-label={accessibilityLabel} style={styles.list}>
    {options.map(({ label, description, value }) => (
      <ButtonCheckbox
        key={value}
        title={label}
        description={description}
        isChecked={value === chosen}
        onPress={() => onChange(value)}
      />
    ))}
  </AccessibleView>
);

const styles = StyleSheet.create({ list: { width: '100%', gap: sizes.SPACING_BASE } });
