import { Children, useState, type ComponentType, type ReactNode } from 'react';
import {
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { PictureSource } from '../picture/Illustration';
import { H5 } from '../text/Text';
import { ButtonPart } from './ButtonPart';
import {
  BUTTON_SIZE_TYPES,
  BUTTON_STATES,
  BUTTON_VARIANTS,
  BUTTON_VARIANTS_SCHEMA,
  type ButtonSize,
  type ButtonVariant,
} from './buttonSchema';
import { buttonStyles as styles } from './buttonStyles';
import { Touchable as OwnTouchable, type TouchableProps } from './Touchable';
import { withAnalyticsPress, type AnalyticsPressProps } from './withAnalyticsPress';

type ButtonViewProps = Omit<TouchableProps, 'children' | 'onPress' | 'style'> & {
  /** The label. */
  children?: ReactNode;
  /** The press counts as done when its promise is. */
  onPress?: (event: GestureResponderEvent) => unknown;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** Shows a loader and takes no presses. */
  inProgress?: boolean;
  isVisible?: boolean;
  /** Shares its row with another one, and has no room to spare in any language. */
  isHalf?: boolean;
  testId?: string;
  iconLeft?: PictureSource;
  iconRight?: PictureSource;
  iconLeftSize?: number;
  iconRightSize?: number;
  textLeft?: string;
  textRight?: string;
  numberOfLines?: number;
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  styleInnerView?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  leftComponentStyle?: StyleProp<ViewStyle>;
  rightComponentStyle?: StyleProp<ViewStyle>;
  innerContainerProps?: TextProps;
  /** Looks switched off, and still takes presses. */
  disabledTransaprentStyle?: boolean;
  TouchableOpacityComponent?: ComponentType<TouchableProps>;
};

function ButtonView({
  children,
  onPress,
  variant = BUTTON_VARIANTS.PRIMARY,
  size = BUTTON_SIZE_TYPES.LARGE,
  disabled = false,
  inProgress = false,
  isVisible = true,
  isHalf = false,
  testId,
  iconLeft,
  iconRight,
  iconLeftSize,
  iconRightSize,
  textLeft,
  textRight,
  numberOfLines,
  styleWrapper,
  styleText,
  styleInnerView,
  iconStyle,
  leftComponentStyle,
  rightComponentStyle,
  innerContainerProps,
  disabledTransaprentStyle = false,
  TouchableOpacityComponent: Touchable = OwnTouchable,
  ...touchableProps
}: ButtonViewProps) {
  const [isPressed, setIsPressed] = useState(false);
  if (!isVisible) return null;

  const activity = inProgress || isPressed ? BUTTON_STATES.ACTIVE : BUTTON_STATES.IDLE;
  const { backgroundColor, borderColor, textColor } =
    BUTTON_VARIANTS_SCHEMA[variant][disabled ? BUTTON_STATES.DISABLED : activity];

  const isSmall = size === BUTTON_SIZE_TYPES.SMALL;
  const isTransparent = variant === BUTTON_VARIANTS.TRANSPARENT;
  const hasLeftPart = Boolean(iconLeft || textLeft || inProgress);
  const hasRightPart = Boolean(iconRight || textRight);
  const isText = Children.toArray(children).every((child) => typeof child !== 'object');
  const Label = (isText ? H5 : View) as typeof H5;
  const isInline = isSmall && !isHalf;
  const partProps = { color: textColor, isInline };
  const greyed = disabledTransaprentStyle && styles.disabledText;

  return (
    <Touchable
      testID={testId}
      // Android tells that it is busy in place of its texts.
      accessibilityLabel={inProgress && isText ? Children.toArray(children).join('') : undefined}
      aria-busy={inProgress}
      disabled={disabled || inProgress}
      activeOpacity={1}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      {...touchableProps}
      style={[
        styles.wrapperDefault,
        { backgroundColor },
        borderColor && { borderColor },
        isSmall && styles.wrapperSmall,
        isHalf && styles.wrapperHalf,
        styleWrapper,
        isTransparent && styles.wrapperTransparent,
        disabledTransaprentStyle && styles.disabled,
      ]}
    >
      <View
        style={[
          styles.innerContainerWrapper,
          isSmall && styles.innerContainerWrapperSmall,
          isHalf && styles.innerContainerWrapperHalf,
          styleInnerView,
        ]}
      >
        {hasLeftPart && (
          <ButtonPart
            {...partProps}
            side="left"
            isInline={isInline || Boolean(textLeft)}
            icon={iconLeft}
            iconSize={iconLeftSize}
            text={textLeft}
            inProgress={inProgress}
            style={[isHalf && styles.atEdge, leftComponentStyle]}
            iconStyle={[iconStyle, greyed]}
            textStyle={[styleText, greyed]}
          />
        )}
        <Label
          numberOfLines={numberOfLines}
          {...innerContainerProps}
          style={[
            styles.textDefault,
            { color: textColor },
            (hasLeftPart || hasRightPart) && !isHalf && styles.textBesideParts,
            Boolean(textLeft) && styles.textAfterText,
            isSmall && styles.textDefaultSmall,
            styleText,
          ]}
        >
          {children}
        </Label>
        {hasRightPart && (
          <ButtonPart
            {...partProps}
            side="right"
            icon={iconRight}
            iconSize={iconRightSize}
            text={textRight}
            style={rightComponentStyle}
            iconStyle={iconStyle}
            textStyle={greyed}
          />
        )}
      </View>
    </Touchable>
  );
}

export type ButtonProps = ButtonViewProps & AnalyticsPressProps;

/** The kit's push button: as wide as its place or, small, as its label. */
export const Button = withAnalyticsPress(ButtonView);
