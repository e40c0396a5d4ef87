import type { ComponentProps } from 'react';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { ButtonGradientCircle } from '#/ui/button/ButtonGradientCircle';
import { Loader } from '#/ui/Loader';
import { Icon } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { useAllowanceCheck } from '../useAllowanceCheck';

type Props = ComponentProps<typeof ButtonGradientCircle> & { onPressAvailable: () => void };

/** Leads to a new station, if the service takes one more from this user. */
export function CreateStationButton({ onPressAvailable, ...props }: Props) {
  const text = useText();
  const { isChecking, check } = useAllowanceCheck();
  return (
    <ButtonGradientCircle
      {...props}
      TouchableOpacityComponent={AnalyticsTouchable}
      touchableOpacityExtraProps={{
        accessibilityLabel: text(messages.app.stations.createStation.addStation),
        disabled: isChecking,
        analyticsEvent: ANALYTICS_EVENTS.CLICK_STATIONS_REGISTER_STATION,
      }}
      onPress={() => void check('review', onPressAvailable)}
    >
      {isChecking ? <Loader color={colors.TEXT_GREEN} /> : <Icon name="plus" size={30} color={colors.TEXT_GREEN} />}
    </ButtonGradientCircle>
  );
}
