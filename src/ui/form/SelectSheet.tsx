import { useEffect, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type ListRenderItemInfo, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { TextBox } from '../inputs/TextBox';
import { Icon } from '../picture/Icon';
import { DynamicBottomModal } from '../sheet/DynamicBottomModal';
import { Heading, PS } from '../text/Text';
import { moderateScale, scale, verticalScale } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';
import { inputTextStyle } from './inputTextStyle';

const SEARCH_DELAY = 500;

export type SheetOption = { label?: string; value?: unknown; icon?: ReactElement; [field: string]: unknown };

type RowActions = { onPress: () => void; showModal: () => void; closeModal: () => void };

export type SelectSheetProps = {
  isOpen: boolean;
  title?: string;
  options: readonly SheetOption[];
  valueField: string;
  labelField: string;
  chosen?: SheetOption;
  onChoose: (option: SheetOption) => void;
  open: () => void;
  close: () => void;
  /** Replaces an option's text. */
  renderListItemContent?: (option: SheetOption, index: number, actions: RowActions) => ReactNode;
  itemsNotClickable?: boolean;
  withSearchBar?: boolean;
  /** Answers the options to list for a search text. */
  searchBarFunction?: (text: string | undefined, options: readonly SheetOption[]) => readonly SheetOption[];
  noResultsFilteredLabel?: string;
  modalContainerStyle?: StyleProp<ViewStyle>;
};

/** Title, search bar and options. A search lasts as long as the sheet is open. */
export function SelectSheet({
  isOpen,
  title,
  options,
  valueField,
  labelField,
  chosen,
  onChoose,
  open,
  close,
  renderListItemContent,
  itemsNotClickable,
  withSearchBar,
  searchBarFunction,
  noResultsFilteredLabel,
  modalContainerStyle,
}: SelectSheetProps) {
  const text = useText();
  const [typedText, setTypedText] = useState('');
  const [searchedText, setSearchedText] = useState('');
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) {
      setTypedText('');
      setSearchedText('');
    }
  }

  useEffect(() => {
    if (typedText === searchedText) return;
    const timer = setTimeout(() => setSearchedText(typedText), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [typedText, searchedText]);

  const found = searchBarFunction?.(searchedText || undefined, options) ?? [];
  const listed = withSearchBar ? found : options;

  const head = (
    <View style={styles.head}>
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        <Touchable aria-label={text(messages.app.commons.navigation.close)} isOverNeighbours onPress={close}>
          <Icon name="cross" size={scale(24)} color={colors.TEXT_BLACK} />
        </Touchable>
      </View>
      {withSearchBar && searchBarFunction && (
        <View style={styles.searchBar}>
          <TextBox
            value={typedText}
            onChangeText={setTypedText}
            autoCorrect={false}
            placeholder={text(messages.app.commons.list.search)}
            style={styles.search}
          />
        </View>
      )}
    </View>
  );

  function renderItem({ item: option, index }: ListRenderItemInfo<SheetOption>) {
    const onPress = () => onChoose(option);
    const content = renderListItemContent ? (
      renderListItemContent(option, index, { onPress, showModal: open, closeModal: close })
    ) : (
      <View style={styles.option}>
        {option.icon}
        <PS style={styles.optionText}>{String(option.label || option[labelField] || '')}</PS>
      </View>
    );
    return itemsNotClickable ? (
      <View style={styles.row}>{content}</View>
    ) : (
      <Touchable role="radio" aria-checked={option === chosen} onPress={onPress} style={styles.row}>
        {content}
      </Touchable>
    );
  }

  return (
    <DynamicBottomModal
      isVisible={isOpen}
      onClose={close}
      styleContainer={modalContainerStyle}
      list={{
        data: listed,
        renderItem,
        keyExtractor: (option: SheetOption) => String(option[valueField]),
        ListHeaderComponent: head,
        stickyHeaderIndices: [0],
        ListEmptyComponent: <PS style={styles.noResults}>{noResultsFilteredLabel}</PS>,
      }}
    />
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: colors.BACKGROUND_WHITE },
  header: {
    ...inRow,
    justifyContent: 'space-between',
    paddingVertical: verticalScale(8),
    paddingHorizontal: moderateScale(16),
  },
  title: { flex: 1, color: colors.TEXT_BLACK },
  searchBar: { paddingHorizontal: 20, paddingVertical: 10 },
  search: { ...inputTextStyle, paddingBottom: 5, borderBottomWidth: 1, borderColor: colors.BORDER_GREY },
  row: {
    width: '100%',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.BORDER_GREY,
  },
  option: inRow,
  optionText: { flexShrink: 1, minWidth: 0 }, // or a browser makes room for a long word
  noResults: { marginTop: 8, textAlign: 'center' },
});
