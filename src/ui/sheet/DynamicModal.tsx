import { StyleSheet } from 'react-native';
import { BottomModalWithContainer } from './BottomModalWithContainer';
import type { SheetProps } from './DynamicBottomModal';
import { Confetti } from './Confetti';

type Props = SheetProps & {
  /** Each time it turns true, confetti falls over the place where the sheet is used. */
  isVisibleConfetti?: boolean;
};

/** A bottom sheet with room around its content, and confetti for great moments. */
export const DynamicModal = ({ isVisibleConfetti = false, styleContainer, ...props }: Props) => (
  <>
    {isVisibleConfetti && <Confetti />}
    <BottomModalWithContainer {...props} styleContainer={[styles.container, styleContainer]} />
  </>
);

const styles = StyleSheet.create({
  // The sheet's own background shows.
  container: { backgroundColor: 'transparent' },
});
