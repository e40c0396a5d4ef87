import { StyleSheet } from 'react-native';
import { BottomModalWithContainer } from './BottomModalWithContainer';
import type { SheetProps } from './DynamicBottomModal';
import { ActionRows, type ActionRowsProps } from '../modal/ActionRows';

type Props = Omit<SheetProps, 'children'> & ActionRowsProps;

/** Actions to pick from in a bottom sheet. */
export const BottomActionsModal = ({
  isVisible = false,
  text,
  buttons,
  closeButtonText,
  onClosePress,
  styleContainer,
  styleScrollViewContent,
  ...props
}: Props) => (
  <BottomModalWithContainer
    accessibilityLabel={text}
    onClose={onClosePress}
    {...props}
    isVisible={isVisible}
    styleContainer={[styles.container, styleContainer]}
    styleScrollViewContent={[styles.lowerEnd, styleScrollViewContent]}
  >
    <ActionRows
      text={text}
      buttons={buttons}
      closeButtonText={closeButtonText}
      onClosePress={onClosePress}
      disabled={!isVisible}
    />
  </BottomModalWithContainer>
);

const styles = StyleSheet.create({
  container: { flexGrow: 1, padding: 0, paddingBottom: 0 },
  lowerEnd: { justifyContent: 'flex-end' },
});
