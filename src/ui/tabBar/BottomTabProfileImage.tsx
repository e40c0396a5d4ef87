import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import UserProfileImage from '../profileImage/VyProfileImage';
import { colors } from '../theme/theme';
import { TabLabel } from './TabLabel';
import { TabTouchable, type TabProps } from './TabTouchable';

type Props = TabProps & {
  label?: string;
  styleProfileImage?: StyleProp<ViewStyle>;
  styleLabel?: StyleProp<TextStyle>;
};

/** A tab with the user's own picture. */
export const BottomTabProfileImage = ({ label, styleProfileImage, styleLabel, ...props }: Props) => (
  <TabTouchable {...props}>
    <View style={styles.place}>
      <UserProfileImage
        size={30}
        progressColor={colors.TEXT_BLACK}
        activityIndicatorSize="small"
        testID="profile-img-tab"
        style={[styleProfileImage, props.isActive && styles.active]}
      />
    </View>
    <TabLabel isActive={props.isActive} style={styleLabel}>
      {label}
    </TabLabel>
  </TabTouchable>
);

const styles = StyleSheet.create({
  /** As high as the other tabs' icons. */
  place: { height: 32, justifyContent: 'center' },
  active: { borderWidth: 1, borderColor: colors.TEXT_GREEN },
});
