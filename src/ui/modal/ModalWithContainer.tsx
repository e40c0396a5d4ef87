import { StyleSheet } from 'react-native';
import { colors, sizes } from '../theme/theme';
import { Modal, type ModalProps } from './Modal';

/** A centred modal whose content lies on a white card. */
export const ModalWithContainer = ({ styleContainer, ...props }: ModalProps) => (
  <Modal {...props} styleContainer={[styles.card, styleContainer]} />
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    padding: sizes.SPACING_BASE,
    paddingBottom: sizes.SPACING_XS,
    borderRadius: sizes.RADIUS_M,
    overflow: 'hidden',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
