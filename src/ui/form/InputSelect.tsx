import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { keyboard } from '#/platform/keyboard';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { P } from '../text/Text';
import { colors } from '../theme/theme';
import { fillBox, InputWrapper, LINE_HEIGHT, type FramedProps } from './InputWrapper';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';

type SelectProps = Omit<
  SelectSheetProps,
  'isOpen' | 'title' | 'valueField' | 'labelField' | 'chosen' | 'onChoose' | 'open' | 'close'
> & {
  /** Title of the sheet; the field's label when absent. */
  labelModal?: string;
  placeholder?: string;
  numberOfLines?: number;
  /** The options' fields to read in place of `value` and `label`. */
  valueField?: string;
  labelField?: string;
  /** Replaces the whole framed opener. */
  renderOpener?: (opener: { labelText: unknown; onPress: () => void }) => ReactNode;
};

/** One choice in a form, out of a list that opens in a sheet. */
export function InputSelect(props: FramedProps<SelectProps>) {
  const { input, options, label, labelModal = label, placeholder, disabled } = props;
  const { valueField = 'value', labelField = 'label' } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);

  const value = input?.value;
  const chosen = options.findLast((option) => (option[valueField] || option.value) === value);
  const shown = value ? String(chosen?.[labelField] || chosen?.label || '') : placeholder;

  return (
    <>
      {props.renderOpener ? (
        props.renderOpener({ labelText: value, onPress: open })
      ) : (
        <InputWrapper {...props}>
          {() => (
            <Touchable
              aria-label={[label, shown].filter(Boolean).join(', ')}
              disabled={disabled}
              onPress={() => {
                keyboard.hide();
                open();
              }}
              style={[styles.opener, disabled && styles.disabled]}
            >
              <P numberOfLines={props.numberOfLines} style={[styles.text, !value && styles.placeholder]}>
                {shown}
              </P>
              <Icon name="arrow-down" size={LINE_HEIGHT} color={colors.TEXT_GREY_LIGHT} style={styles.arrow} />
            </Touchable>
          )}
        </InputWrapper>
      )}
      <SelectSheet
        {...props}
        isOpen={isOpen}
        title={labelModal}
        valueField={valueField}
        labelField={labelField}
        chosen={value ? chosen : undefined}
        onChoose={(option) => {
          input?.onChange?.(option[valueField]);
          close();
        }}
        open={open}
        close={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  opener: { ...fillBox, flexDirection: 'row', alignItems: 'center', width: '100%' },
  disabled: { opacity: 0.5 },
  text: { flex: 1, lineHeight: LINE_HEIGHT },
  placeholder: { color: colors.TEXT_GREY_LIGHT },
  arrow: { marginLeft: 16 },
});
