import { AnalyticsTouchable, type AnalyticsTouchableProps } from '#/ui/button/AnalyticsTouchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { mapStyles } from './mapStyles';

type Props = Omit<AnalyticsTouchableProps, 'children' | 'style'> & { icon: IconName; accessibilityLabel: string };

export const MapControl = ({ icon, ...props }: Props) => (
  <AnalyticsTouchable {...props} style={mapStyles.control}>
    <Icon name={icon} size={24} color={colors.TEXT_GREEN} />
  </AnalyticsTouchable>
);
