import { View } from 'react-native';
import { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from '#/ui/button/AnalyticsTouchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { P } from '#/ui/text/Text';
import { rowStyles } from './rowStyles';

type Props = Pick<AnalyticsTouchableProps, 'onPress' | 'analyticsEvent' | 'analyticsEventPayload'> & {
  title: TextDescriptor;
  icon: IconName;
  color?: string;
};

/** A row that leads away from the settings. */
export function SettingsLink({ title, icon, color, ...press }: Props) {
  const text = useText();
  return (
    <AnalyticsTouchable {...press} style={rowStyles.row}>
      <Icon name={icon} size={24} color={color} />
      <View style={rowStyles.title}>
        <P color={color} style={rowStyles.text}>
          {text(title)}
        </P>
      </View>
      <Icon name="arrow-right" size={22} />
    </AnalyticsTouchable>
  );
}
