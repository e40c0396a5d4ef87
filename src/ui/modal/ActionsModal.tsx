import { StyleSheet } from 'react-native';
import { sizes } from '../theme/theme';
import { ActionRows, type ActionRowsProps } from './ActionRows';
import type { ModalProps } from './Modal';
import { ModalWithContainer } from './ModalWithContainer';

type Props = Omit<ModalProps, 'children'> & ActionRowsProps;

/** Actions to pick from on a card at the screen's lower end. */
export const ActionsModal = ({
  text,
  buttons,
  closeButtonText,
  onClosePress,
  styleContainer,
  styleScrollViewContent,
  ...props
}: Props) => (
  <ModalWithContainer
    accessibilityLabel={text}
    onBackButtonPress={onClosePress}
    {...props}
    styleContainer={[styles.container, styleContainer]}
    styleScrollViewContent={[styles.lowerEnd, styleScrollViewContent]}
  >
    <ActionRows text={text} buttons={buttons} closeButtonText={closeButtonText} onClosePress={onClosePress} />
  </ModalWithContainer>
);

const styles = StyleSheet.create({
  container: { padding: 0, paddingBottom: 0 },
  lowerEnd: { justifyContent: 'flex-end', paddingBottom: sizes.SPACING_XL },
});
