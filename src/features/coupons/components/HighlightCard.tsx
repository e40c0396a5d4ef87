import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CARD_TYPE, TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { CardTag } from '#/ui/cardTag/CardTag';
import { Image, type RemotePicture } from '#/ui/picture/Image';
import { H4 } from '#/ui/text/Text';
import { outlined, sizes } from '#/ui/theme/theme';
import { useCardLabel, type CardStatus } from '../cardStatus';
import { PriceTag } from './PriceTag';
import { TitleShade } from './TitleShade';

type Props = CardStatus & {
  image?: RemotePicture | null;
  imageBrandLogo?: RemotePicture | null;
  textTitle?: string;
  /** Of the title on its shade; a money voucher has none. */
  textStyle?: StyleProp<TextStyle>;
  styleWrapper?: StyleProp<ViewStyle>;
  /** Of the cover. */
  aspectRatio?: number;
  cardType?: (typeof CARD_TYPE)[keyof typeof CARD_TYPE];
  /** Also called while the card is disabled. */
  onPress?: () => void;
};

const ICON_ONLY = { tagSize: TAG_SIZE.SMALL, isRemoveText: true } as const;

/** The picture card of a money voucher or a charity. */
export function HighlightCard({
  image,
  imageBrandLogo,
  textTitle,
  textStyle,
  styleWrapper,
  aspectRatio = ASPECT_RATIO_16_9,
  cardType,
  onPress,
  ...status
}: Props) {
  const text = useText();
  const label = useCardLabel(textTitle, status);
  const isMoney = cardType === CARD_TYPE.MONEY_VOUCHER;
  const title = (
    <H4 numberOfLines={2} style={[styles.title, !isMoney && textStyle]}>
      {textTitle}
    </H4>
  );
  return (
    <View style={[styles.frame, styleWrapper]}>
      <Touchable accessibilityLabel={label} activeOpacity={0.8} onPress={onPress} style={styles.card}>
        {image?.uri ? (
          <Image source={image} style={[styles.cover, { aspectRatio }, status.disabled && styles.dimmed]} />
        ) : null}
        {!isMoney && <TitleShade style={styles.shade}>{title}</TitleShade>}
        <View style={styles.overlay}>
          <View style={styles.tags}>
            <View style={styles.hints}>
              <CardTag {...ICON_ONLY} tagType={TAG_TYPE.FEW_LEFT} isVisible={status.fewLeft} />
              <CardTag {...ICON_ONLY} tagType={TAG_TYPE.EXPIRE_SOON} isVisible={status.expiresSoon} />
              <CardTag {...ICON_ONLY} tagType={TAG_TYPE.AVAILABLE_AGAIN} isVisible={status.availableAgainDate} />
            </View>
            <PriceTag {...status} />
            <CardTag tagType={TAG_TYPE.REDEEMED} isRemoveText isVisible={status.isRedeemed} />
            <CardTag
              tagType={TAG_TYPE.SOLD_OUT}
              isRemoveIcon
              tagText={text(messages.app.coupon.status.soldout)}
              isVisible={status.soldOut}
              styleWrapper={styles.soldOut}
            />
          </View>
          {isMoney && title}
        </View>
        {imageBrandLogo?.uri ? <Image source={imageBrandLogo} style={styles.logo} /> : null}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 167,
    height: 120,
    overflow: 'hidden',
    marginRight: sizes.SPACING_XS,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
  },
  card: { flex: 1 },
  cover: { width: '100%' },
  dimmed: { opacity: 0.5 },
  shade: { padding: sizes.SPACING_S },
  overlay: { position: 'absolute', inset: sizes.SPACING_XS, justifyContent: 'space-between' },
  tags: { flexDirection: 'row', alignItems: 'flex-start' },
  hints: { flex: 1, flexDirection: 'row', gap: sizes.SPACING_XXS },
  soldOut: { paddingLeft: sizes.SPACING_XS },
  title: { lineHeight: 18 },
  logo: { position: 'absolute', top: 8, left: 8, width: 40, height: 40, borderRadius: 20 },
});
