import { StyleSheet } from 'react-native';
import type { SheetProps } from './DynamicBottomModal';
import { PS } from '../text/Text';
import { DynamicModal } from './DynamicModal';
import { OptionHeader } from '../modal/OptionHeader';
import { OptionRows, type OptionRecord, type OptionRowsProps } from '../modal/OptionRows';

type Props<Option extends OptionRecord> = Omit<SheetProps, 'children'> &
  OptionRowsProps<Option> & {
    title?: string;
    description?: string;
    /** Selects pass it along. The sheet is as high as its list. */
    modalHeight?: number;
  };

/** A list to choose from in a bottom sheet. `onClosePress` may come twice for one closing. */
export const BottomOptionsModal = <Option extends OptionRecord>({
  title,
  description,
  children,
  keyExtractor,
  renderOption,
  RHSChildren,
  onOptionPress,
  onClosePress,
  modalHeight: _modalHeight,
  styleContainer,
  ...props
}: Props<Option>) => (
  <DynamicModal
    onClose={onClosePress}
    outsideContent={<OptionHeader title={title} description={description} onClosePress={onClosePress} />}
    {...props}
    styleContainer={[styles.container, styleContainer]}
  >
    <OptionRows
      keyExtractor={keyExtractor}
      renderOption={renderOption}
      RHSChildren={RHSChildren}
      onOptionPress={onOptionPress}
      onClosePress={onClosePress}
      Label={PS}
    >
      {children}
    </OptionRows>
  </DynamicModal>
);

const styles = StyleSheet.create({
  container: { padding: 0, paddingBottom: 0, borderRadius: 0 },
});
