import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { VyText } from '../blocks/VyText';
import { moderateScale, verticalScale } from '../theme/scaling';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from './AnalyticsTouchable';
import { getTheme, type ButtonTheme, type ButtonThemeVariant } from './buttonColorsSchema';

type Props = Omit<AnalyticsTouchableProps, 'children' | 'style'> & {
  children?: ReactNode;
  theme?: ButtonTheme;
  variant?: ButtonThemeVariant;
  /** For a coloured background. */
  invert?: boolean;
  /** Shows a spinner, and still takes presses. */
  inProgress?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  numberOfLines?: number;
  innerContainerProps?: TextProps;
};

/** The older of the kit's buttons, coloured by theme. */
export function ButtonNew({
  children,
  theme,
  variant,
  invert,
  inProgress = false,
  styleWrapper,
  styleText,
  numberOfLines,
  innerContainerProps,
  ...props
}: Props) {
  const { bg, text, border } = getTheme(theme, variant, invert);
  const labelProps = { ...innerContainerProps, numberOfLines, style: [styles.label, { color: text }, styleText] };
  return (
    <AnalyticsTouchable
      accessibilityLabel={typeof children === 'string' ? children : undefined}
      aria-busy={inProgress}
      {...props}
      style={[styles.frame, { backgroundColor: bg, borderColor: border }, styleWrapper]}
    >
      {inProgress ? (
        <View style={styles.spinner}>
          <ActivityIndicator color={text} />
        </View>
      ) : typeof children === 'string' ? (
        <VyText type="bold" {...labelProps}>
          {children}
        </VyText>
      ) : (
        <View {...(labelProps as ViewProps)}>{children}</View>
      )}
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: moderateScale(16),
    paddingVertical: verticalScale(14),
    borderRadius: 6,
    borderWidth: 1,
  },
  spinner: { width: '100%', minHeight: verticalScale(20), alignItems: 'center', justifyContent: 'center' },
  label: {
    width: '100%',
    minHeight: verticalScale(20),
    alignItems: 'center',
    justifyContent: 'center',
    fontSize: moderateScale(15),
    lineHeight: verticalScale(18),
    textAlign: 'center',
  },
});
