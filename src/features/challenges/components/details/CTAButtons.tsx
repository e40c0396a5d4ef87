import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { linkTypesGRPC } from '#/core/constants';
import { openLinkByTypeGRPC } from '#/services/links/openLinkByType';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import type { ChallengeRecord } from '../../challengesSlice';

/** The further buttons that the service gives a challenge or a lottery. */
export function CTAButtons({ buttons }: { buttons: ChallengeRecord['extraCtaButtons'] }) {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const openOwnLink = (link: string) => dispatch(AppActions.deepLinkRedirect(link));
  return buttons.map(({ buttonType, buttonValue, buttonText, buttonIcon }, index) => (
    <Button
      key={index}
      variant={buttonType === linkTypesGRPC.app_navigation ? BUTTON_VARIANTS.PRIMARY : BUTTON_VARIANTS.SECONDARY}
      iconLeft={buttonIcon?.source}
      onPress={() => openLinkByTypeGRPC(buttonType, buttonValue, navigation, openOwnLink)}
    >
      {buttonText}
    </Button>
  ));
}
