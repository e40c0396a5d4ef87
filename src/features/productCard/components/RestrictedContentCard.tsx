import { View, type StyleProp, type ViewStyle } from 'react-native';
import { AgeDrawing } from '#/assets/illustrations/AgeDrawing';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { shownAgeLimit } from '../ageRestriction';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { ActionCard } from '#/ui/blocks/ActionCard';
import { colors } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';

const { ageRestricted } = messages.app.scanner.productCard;

type Props = { scan?: ProductScan; wrapperStyle?: StyleProp<ViewStyle> };

/** Tells a user who is too young why the card shows so little. */
export function RestrictedContentCard({ scan = {}, wrapperStyle }: Props) {
  const text = useText();
  const { showRestrictedCard } = useSelect(selectCheckUserRestrictedView, { scan });
  if (!showRestrictedCard) return null;
  return (
    <View style={wrapperStyle}>
      <ActionCard
        title={text(ageRestricted.title)}
        description={text(ageRestricted.desc, { age: shownAgeLimit(scan) })}
        image={<AgeDrawing mark="lock" />}
        isLinkButton
        buttonTitle={text(ageRestricted.secondaryAction)}
        buttonPress={IntercomService.openLearnMoreAgeRestrictionArticle}
        wrapperStyle={{ backgroundColor: colors.BACKGROUND_WHITE }}
      />
    </View>
  );
}
export default RestrictedContentCard;
