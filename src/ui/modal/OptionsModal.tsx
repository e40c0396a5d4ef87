import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { windowHeight } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';
import type { ModalProps } from './Modal';
import { ModalWithContainer } from './ModalWithContainer';
import { OptionHeader } from './OptionHeader';
import { OptionRows, type OptionRecord, type OptionRowsProps } from './OptionRows';

type Props<Option extends OptionRecord> = Omit<ModalProps, 'children'> &
  Omit<OptionRowsProps<Option>, 'RHSChildren'> & { title?: string; styleContainer?: StyleProp<ViewStyle> };

/** A list to choose from in the middle of the screen. */
export const OptionsModal = <Option extends OptionRecord>({
  title,
  children,
  keyExtractor,
  renderOption,
  onOptionPress,
  onClosePress,
  styleContainer,
  ...props
}: Props<Option>) => (
  <ModalWithContainer
    onBackdropPress={onClosePress}
    onBackButtonPress={onClosePress}
    {...props}
    styleContainer={[styles.container, styleContainer]}
  >
    <OptionHeader title={title} onClosePress={onClosePress} isGreen />
    {Array.isArray(children) && (
      <ScrollView style={styles.list}>
        <OptionRows
          keyExtractor={keyExtractor}
          renderOption={renderOption}
          onOptionPress={onOptionPress}
          onClosePress={onClosePress}
        >
          {children}
        </OptionRows>
      </ScrollView>
    )}
  </ModalWithContainer>
);

const styles = StyleSheet.create({
  container: { padding: 0, paddingBottom: 0 },
  list: {
    width: '100%',
    // Leaves the header in view above a long list.
    maxHeight: windowHeight * 0.75,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.BORDER_GREY,
    borderBottomLeftRadius: sizes.RADIUS_M,
    borderBottomRightRadius: sizes.RADIUS_M,
  },
});
