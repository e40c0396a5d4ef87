import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { Touchable } from '../button/Touchable';
import { lookOfTag, type TagLook, type TagType } from './cardTagSchema';
import { Icon, type IconName } from '../picture/Icon';
import { TagDrawing } from './TagDrawing';
import { BTN, FN } from '../text/Text';
import { centred, colors, inRow, sizes } from '../theme/theme';

export type CardTagProps = {
  tagType?: TagType;
  tagSize?: (typeof TAG_SIZE)[keyof typeof TAG_SIZE];
  tagText?: string | number;
  /** Whatever reads as true shows the tag, so that an amount of 0 hides it. */
  isVisible?: unknown;
  styleWrapper?: StyleProp<ViewStyle>;
  onPress?: () => void;
  isRemoveBoarder?: boolean;
  isRemoveIcon?: boolean;
  isRemoveText?: boolean;
  /** One more glyph, at the end. */
  isRightIcon?: IconName;
  /** Of the glyph on a recycling bag's tag. */
  customRecyclingBagStyle?: { backgroundColor?: string; iconColor?: string };
  /** Marks the reward as pending. */
  isPendingLogoEnabled?: boolean;
};

/** The pill that shows one reward or one status on a card. */
export function CardTag(props: CardTagProps) {
  const { tagType, tagSize, isVisible, isRemoveBoarder, isPendingLogoEnabled, styleWrapper, onPress } = props;
  const text = useText();
  const look = lookOfTag(tagType);
  if (!isVisible || !look) return null;

  const { backgroundColor, borderColor } = look;
  const unit = typeof look.unit === 'object' ? text(look.unit) : look.unit;
  const part = { ...props, look, unit };
  const sizeStyle = tagSize === TAG_SIZE.SMALL ? styles.small : isRemoveBoarder ? styles.borderless : styles.medium;
  const style = [styles.pill, sizeStyle, { backgroundColor, borderColor }, styleWrapper];
  const content = (
    <>
      {isPendingLogoEnabled ? <TagIconSection {...part} /> : <TagIcon {...part} />}
      <TagText {...part} />
      <RightTagIcon {...props} />
    </>
  );
  // Without a handler, presses belong to the card around.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable activeOpacity={1} onPress={onPress} style={style}>
      {content}
    </Touchable>
  );
}
export default CardTag;

type PartProps = CardTagProps & { look: TagLook; unit?: string };

function TagIcon({ look, unit, tagType, tagSize, isRemoveIcon, isRemoveText, customRecyclingBagStyle }: PartProps) {
  if (isRemoveIcon) return null;
  if (look.drawing) {
    const spokenByText = !isRemoveText && phonesOnly({ label: undefined });
    return <TagDrawing name={look.drawing} label={unit} {...spokenByText} style={styles.icon} />;
  }
  if (!look.glyph) return null;
  const custom = tagType === TAG_TYPE.RECYCLING_BAG ? customRecyclingBagStyle : undefined;
  return (
    <View
      style={[
        styles.icon,
        tagSize === TAG_SIZE.SMALL ? styles.smallGlyphBox : styles.glyphBox,
        { backgroundColor: custom?.backgroundColor ?? look.backdropColor },
      ]}
    >
      <Icon name={look.glyph} size={look.glyphSize} color={custom?.iconColor ?? look.glyphColor} />
    </View>
  );
}

const TagIconSection = (props: PartProps) => (
  <>
    <View style={styles.pendingBadge}>
      <Icon name="reload" size={8} color={colors.BACKGROUND_WHITE} />
    </View>
    <TagIcon {...props} />
  </>
);

function TagText({ look, unit, tagSize, tagText, isRemoveText }: PartProps) {
  if (isRemoveText) return null;
  const isSmall = tagSize === TAG_SIZE.SMALL;
  const Label = isSmall ? FN : BTN;
  return (
    <Label
      {...(unit && phonesOnly({ 'aria-label': `${unit}, ${tagText}` }))}
      color={look.textColor}
      style={isSmall ? styles.smallText : [styles.text, !look.isAmount && styles.words]}
    >
      {tagText}
    </Label>
  );
}

const RightTagIcon = ({ isRightIcon }: CardTagProps) => (isRightIcon ? <Icon name={isRightIcon} size={18} /> : null);

const styles = StyleSheet.create({
  pill: { ...inRow, justifyContent: 'center', padding: sizes.SPACING_XXS },
  medium: { minHeight: 32, borderWidth: 1, borderRadius: 100 },
  borderless: { height: 30, borderRadius: 100 },
  small: { height: 22, borderRadius: 8 },
  icon: { ...centred, marginRight: sizes.SPACING_XXS, borderRadius: 100 },
  glyphBox: { width: 24, height: 24 },
  smallGlyphBox: { width: 16, height: 16 },
  /** Keeps clear of the round end. */
  text: { marginRight: sizes.SPACING_XXS },
  words: { flexShrink: 1 },
  smallText: { height: 18, lineHeight: 18, textAlignVertical: 'center' },
  pendingBadge: {
    position: 'absolute',
    zIndex: 1,
    left: 14,
    bottom: 2,
    padding: 2,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BRAND_BLUE,
  },
});
