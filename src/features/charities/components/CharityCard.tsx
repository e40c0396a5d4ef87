import type { StyleProp, ViewStyle } from 'react-native';
import type { Charity } from '#/api/records/charity';
import { navigate } from '#/core/navigation/navigationService';
import { ORGANIZATION_SCREEN } from '#/core/routes';
import { HighlightCard } from '#/features/coupons/components/HighlightCard';
import { colors } from '#/ui/theme/theme';

export const createOrganizationHandler = (data: Charity) => () => navigate(ORGANIZATION_SCREEN, { data });

type Props = { charity: Charity; width: number; height: number; style: StyleProp<ViewStyle> };

/** A charity in a list. It opens the charity's page. */
export const CharityCard = ({ charity, width, height, style }: Props) => (
  <HighlightCard
    image={{ uri: charity.preview_logo?.source }}
    imageBrandLogo={{ uri: charity.picture?.source }}
    textTitle={charity.name}
    aspectRatio={width / height}
    styleWrapper={[{ width, height }, style]}
    textStyle={{ color: colors.TEXT_WHITE }}
    onPress={createOrganizationHandler(charity)}
  />
);
