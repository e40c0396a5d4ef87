import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { lineHeight } from '#/core/components/lineHeight';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { AccessibleView } from '../layout/AccessibleView';
import { Icon, type IconName } from '../picture/Icon';
import { H5, PS } from '../text/Text';
import { font, sizes } from '../theme/theme';
import {
  TOASTER_VARIANTS,
  TOASTER_VARIANTS_SCHEMA,
  type ToasterVariant,
  type ToasterVariantName,
} from './toasterVariants';

export type ToasterProps = {
  variant?: ToasterVariantName;
  /** Colours in place of the variant's. */
  variantSchema?: ToasterVariant;
  icon?: IconName;
  title?: string;
  description?: string;
  /** Goes on right after the description. */
  renderRightComponent?: () => ReactNode;
  /** Without it there is no action at the right. */
  onActionPress?: () => void;
  actionIcon?: IconName;
  /** In place of the action's icon. */
  actionText?: string;
  isVisible?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
  styleTextContainer?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
  ref?: Ref<View>;
};

/** A coloured strip with a message. Its owner decides how long it shows. */
export function Toaster({
  variant = TOASTER_VARIANTS.GENERAL,
  variantSchema = TOASTER_VARIANTS_SCHEMA[variant],
  icon,
  title,
  description,
  renderRightComponent,
  onActionPress,
  actionIcon = 'cross',
  actionText,
  isVisible = true,
  styleWrapper,
  styleTextContainer,
  styleIcon,
  ref,
}: ToasterProps) {
  const text = useText();
  if (!isVisible) return null;
  const { backgroundColor, textColor: color } = variantSchema;
  return (
    <AccessibleView ref={ref} role="alert" aria-live="polite" style={[styles.strip, styleWrapper, { backgroundColor }]}>
      {icon && <Icon name={icon} style={[styles.glyph, styles.icon, { color }, styleIcon]} />}
      <View style={[styles.texts, styleTextContainer]}>
        {title ? <H5 color={color}>{title}</H5> : null}
        {description ? (
          <PS color={color} style={title ? styles.underTitle : null}>
            {description}
            {renderRightComponent?.()}
          </PS>
        ) : null}
      </View>
      {onActionPress && (
        <Touchable
          accessibilityLabel={actionText || text(messages.app.commons.navigation.close)}
          onPress={() => onActionPress()}
          style={styles.action}
        >
          {actionText ? (
            <H5 color={color} style={styles.actionText}>
              {actionText}
            </H5>
          ) : (
            <Icon name={actionIcon} style={[styles.glyph, { color }]} />
          )}
        </Touchable>
      )}
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'flex-start',
    paddingVertical: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
    borderRadius: 10,
  },
  /** As high as a line, to stand level with the first one. */
  glyph: { height: lineHeight(font.FONT_SIZE_S, font.FONT_LINE_HEIGHT_BASE), fontSize: 20 },
  icon: { marginRight: sizes.SPACING_S },
  texts: { flex: 1, alignItems: 'flex-start' },
  underTitle: { marginTop: sizes.SPACING_XXS },
  action: { marginLeft: sizes.SPACING_S },
  actionText: { marginLeft: sizes.SPACING_XXS },
});
