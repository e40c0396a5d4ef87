import { StyleSheet } from 'react-native';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { Touchable, type TouchableProps } from './Touchable';
import { reportAfter, type AnalyticsPressProps } from './withAnalyticsPress';

export type AnalyticsTouchableProps = Omit<TouchableProps, 'onPress'> &
  AnalyticsPressProps & {
    /** The press counts as done when its promise is. */
    onPress?: () => unknown;
    testId?: string;
  };

/** An area to press that reports its event once the handler is through. */
export function AnalyticsTouchable({
  onPress,
  analyticsEvent,
  analyticsEventPayload,
  disabled,
  style,
  testId,
  ...props
}: AnalyticsTouchableProps) {
  const handlePress = () =>
    reportAfter(onPress?.(), async () => {
      if (analyticsEvent) await AnalyticsService.sendEvent(analyticsEvent, analyticsEventPayload);
    });

  return (
    <Touchable
      accessible
      testID={testId}
      {...props}
      disabled={disabled}
      onPress={handlePress}
      style={[style, disabled && styles.disabledState]}
    />
  );
}

const styles = StyleSheet.create({
  disabledState: { opacity: 0.5 },
});
