import { createContext, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { scale } from '../theme/scaling';
import { colors } from '../theme/theme';
import { Modal, type ModalProps } from './Modal';

const UNMEASURED = { width: 0, height: 0 };

/** The size of the overlay that the card lies on. */
export const ModalContext = createContext(UNMEASURED);

type Props = Pick<ModalProps, 'isVisible' | 'accessibilityLabel' | 'onBackdropPress' | 'onBackButtonPress'> & {
  children?: ReactNode;
  /** On the overlay, outside the card. */
  outsideContent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  scrollViewContentStyle?: StyleProp<ViewStyle>;
};

/** A wide white card in the middle of the screen. What doesn't fit is cut off. */
export function VyModal({ children, outsideContent, style, modalStyle, scrollViewContentStyle, ...props }: Props) {
  const [size, setSize] = useState(UNMEASURED);
  return (
    <Modal
      {...props}
      styleModal={modalStyle}
      styleScrollViewContent={scrollViewContentStyle}
      styleContainer={[styles.card, size.height > 0 && { maxHeight: size.height * 0.95 }, style]}
      outsideContent={
        <>
          <View
            style={styles.gauge}
            onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
          />
          {outsideContent}
        </>
      }
    >
      <ModalContext value={size}>{children}</ModalContext>
    </Modal>
  );
}
export default VyModal;

const styles = StyleSheet.create({
  gauge: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  card: { width: '98%', borderRadius: scale(20), overflow: 'hidden', backgroundColor: colors.BACKGROUND_WHITE },
});
