import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Companions } from '#/assets/illustrations/Companions';
import messages, { useText } from '#/i18n/messages';
import { P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { headerStyles } from './headerStyles';
import { withBackButton } from './stacks/StackRoute';

/** Stands on every route whose feature isn't built yet. */
export function ComingScreen() {
  const text = useText();
  const navigation = useNavigation();
  const { name } = useRoute();

  useLayoutEffect(() => {
    const isFirst = navigation.getState()?.routeNames[0] === name; // its tab leads elsewhere
    if (isFirst || !navigation.canGoBack()) return;
    navigation.setOptions({
      ...withBackButton,
      headerStyle: headerStyles.headerStyleWhite,
      headerShadowVisible: false,
    });
  }, [navigation, name]);

  return (
    <View style={styles.screen}>
      <View style={styles.ground}>
        <Companions />
      </View>
      <P accessibilityRole="header" color={colors.TEXT_GREY_LIGHT}>{text(messages.app.brands.filter.comingSoon)}</P>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  ground: {
    width: 240,
    alignItems: 'center',
    paddingTop: sizes.SPACING_L,
    borderTopLeftRadius: 120,
    borderTopRightRadius: 120,
    borderBottomWidth: 4,
    borderBottomColor: colors.BRAND_GREEN_MEDIUM,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
});
