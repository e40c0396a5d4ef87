import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TROPHY_DETAILS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { colors } from '#/ui/theme/theme';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { selectChallengesAndLotteriesGrouped } from '../combinedSelectors';
import { TrophiesList } from '../components/TrophiesList';
import { TrophyStart } from '../components/TrophyStart';

/** The earned trophies by category. */
export const Trophies = withStatusBarColor(function Trophies() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const groups = useSelect(selectChallengesAndLotteriesGrouped);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={messages.app.dashboard.trophyCase.title} />,
      headerLeft: () => <VyHeaderBackButton />,
      headerRight: () => <HeaderInfo icon="info" onPress={() => IntercomService.openTrophiesInfoArticle()} />,
    });
  }, [navigation]);

  if (!groups.length) return null;
  return (
    <ScrollView style={styles.page}>
      <TrophyStart />
      <TrophiesList items={groups} onItemPress={(item) => navigation.navigate(TROPHY_DETAILS, { item })} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
});
