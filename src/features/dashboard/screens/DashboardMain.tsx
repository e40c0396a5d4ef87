import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import messages, { useText } from '#/i18n/messages';
import { CardsSwiperGuides } from '#/features/guides/components/CardsSwiperGuides';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { H3 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** The home tab. It holds the section on help; the others come with their features. */
export function DashboardMain() {
  const dispatch = useDispatch();
  const text = useText();
  const { top } = useSafeAreaInsets();

  useEffect(() => void dispatch(GuidesActions.getGuides()), [dispatch]);

  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingTop: top + sizes.SPACING_M }}>
      <H3 style={styles.title}>{text(messages.app.dashboard.guides)}</H3>
      <CardsSwiperGuides />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  title: { marginHorizontal: sizes.SPACING_BASE },
});
