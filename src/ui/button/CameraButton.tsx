import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Loader } from '../Loader';
import { Icon } from '../picture/Icon';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

type Props = Omit<TouchableProps, 'children' | 'style'> & {
  /** Shows a spinner and takes no presses. */
  inProgress?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** The camera's shutter. */
export function CameraButton({ disabled = false, inProgress = false, styleWrapper, ...props }: Props) {
  const text = useText();
  return (
    <Touchable
      accessibilityLabel={text(messages.app.cashback.takePhoto)}
      aria-busy={inProgress}
      {...props}
      disabled={disabled || inProgress}
      style={[styles.circle, styleWrapper]}
    >
      {inProgress ? <Loader /> : <Icon name="camera" size={40} color={colors.TEXT_WHITE} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: { ...disc(80), backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
});
