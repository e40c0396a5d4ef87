import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { Icon } from '../picture/Icon';
import { DynamicBottomModal } from '../sheet/DynamicBottomModal';
import { H4, P, PS } from '../text/Text';
import { moderateScale, scale, verticalScale, windowWidth } from '../theme/scaling';
import { colors } from '../theme/theme';
import { entryStyle } from './entryStyle';
import { fillBox, InputWrapper, LINE_HEIGHT, type FramedProps } from './InputWrapper';

const SEARCH_DELAY = 500;

type Option = Record<string, unknown> & { label?: string; value?: unknown };

type SelectProps = {
  options: readonly Option[];
  /** Title of the sheet; the field's label when absent. */
  labelModal?: string;
  placeholder?: string;
  numberOfLines?: number;
  /** The options' fields to read in place of `value` and `label`. */
  valueField?: string;
  labelField?: string;
  renderOpener?: (opener: { labelText: unknown; onPress: () => void }) => ReactNode;
  renderListItemContent?: (
    option: Option,
    index: number,
    sheet: { onPress: () => void; showModal: () => void; closeModal: () => void },
  ) => ReactNode;
  itemsNotClickable?: boolean;
  withSearchBar?: boolean;
  /** Answers the options to list for a search text. */
  searchBarFunction?: (text: string | undefined, options: readonly Option[]) => readonly Option[];
  noResultsFilteredLabel?: string;
  modalContainerStyle?: StyleProp<ViewStyle>;
};

/** One choice in a form, out of a list that opens in a sheet. */
export function InputSelect(props: FramedProps<SelectProps>) {
  const {
    input,
    options,
    label,
    labelModal,
    placeholder,
    disabled,
    valueField = 'value',
    labelField = 'label',
  } = props;
  const { withSearchBar, searchBarFunction } = props;
  const text = useText();
  const [isOpen, setIsOpen] = useState(false);
  const [searchText, setSearchText] = useState('');
  const [searchedText, setSearchedText] = useState('');

  useEffect(() => {
    const timer = setTimeout(() => setSearchedText(searchText), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [searchText]);

  const open = () => setIsOpen(true);
  const close = () => {
    setIsOpen(false);
    setSearchText('');
    setSearchedText('');
  };
  const choose = (option: Option) => {
    input?.onChange?.(option[valueField]);
    close();
  };

  const value = input?.value;
  const chosen = options.findLast((option) => (option[valueField] || option.value) === value);
  const shown = value ? String(chosen?.[labelField] || chosen?.label || '') : placeholder;
  const found = searchBarFunction?.(searchedText || undefined, options) ?? [];
  const listed = withSearchBar ? found : options;

  return (
    <>
      {props.renderOpener ? (
        props.renderOpener({ labelText: value, onPress: open })
      ) : (
        <InputWrapper {...props}>
          {() => (
            <TouchableOpacity
              accessibilityRole="button"
              aria-label={[label, shown].filter(Boolean).join(', ')}
              disabled={disabled}
              onPress={() => {
                keyboard.hide();
                open();
              }}
              style={[styles.opener, disabled && styles.disabled]}
            >
              <P numberOfLines={props.numberOfLines} style={[styles.openerText, !value && styles.placeholder]}>
                {shown}
              </P>
              <Icon name="arrow-down" size={LINE_HEIGHT} color={colors.TEXT_GREY_LIGHT} style={styles.arrow} />
            </TouchableOpacity>
          )}
        </InputWrapper>
      )}
      <DynamicBottomModal isVisible={isOpen} onClose={close} styleScrollViewContent={styles.scrollContent}>
        <View style={[styles.sheet, props.modalContainerStyle]}>
          <View style={styles.header}>
            <H4 style={styles.title}>{labelModal ?? label}</H4>
            <TouchableOpacity
              accessibilityRole="button"
              aria-label={text(messages.app.commons.navigation.close)}
              hitSlop={8}
              onPress={close}
            >
              <Icon name="cross" size={scale(24)} color={colors.TEXT_BLACK} />
            </TouchableOpacity>
          </View>
          {withSearchBar && searchBarFunction && (
            <View style={styles.searchBar}>
              <BottomSheetTextInput
                value={searchText}
                onChangeText={setSearchText}
                autoCorrect={false}
                placeholder={text(messages.app.commons.list.search)}
                style={styles.searchEntry}
              />
            </View>
          )}
          {listed.map((option, index) => {
            const onPress = () => choose(option);
            const Row = props.itemsNotClickable ? View : TouchableOpacity;
            return (
              <Row
                key={String(option[valueField])}
                style={styles.row}
                {...(!props.itemsNotClickable && { accessibilityRole: 'button', onPress })}
              >
                {props.renderListItemContent?.(option, index, { onPress, showModal: open, closeModal: close }) ?? (
                  <PS>{String(option.label || option[labelField] || '')}</PS>
                )}
              </Row>
            );
          })}
          {!listed.length && <PS style={styles.noResults}>{props.noResultsFilteredLabel}</PS>}
        </View>
      </DynamicBottomModal>
    </>
  );
}

const styles = StyleSheet.create({
  opener: { ...fillBox, flexDirection: 'row', alignItems: 'center', width: '100%' },
  disabled: { opacity: 0.5 },
  openerText: { flex: 1, lineHeight: LINE_HEIGHT },
  placeholder: { color: colors.TEXT_GREY_LIGHT },
  arrow: { marginLeft: 16 },
  scrollContent: { flexGrow: 0, paddingBottom: 20 },
  sheet: { width: windowWidth, flexGrow: 1, maxHeight: '100%' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: verticalScale(8),
    paddingHorizontal: moderateScale(16),
  },
  title: { flex: 1, color: colors.TEXT_BLACK },
  searchBar: { paddingHorizontal: 20, paddingVertical: 10 },
  searchEntry: { ...entryStyle, paddingBottom: 5, borderBottomWidth: 1, borderColor: colors.BORDER_GREY },
  row: {
    width: '100%',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.BORDER_GREY,
  },
  noResults: { marginTop: 8, textAlign: 'center' },
});
