import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectPrivacyPolicyLink, selectTermsOfUseLink } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { useBottomInset } from '#/ui/layout/useBottomInset';
import { H1 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { TabBarCustom } from '#/ui/tabs/TabBarCustom';
import { TabView } from '#/ui/tabs/TabView';
import { getRoutes, sceneMap } from '../legalTabs';

/** Lets the screen arrive before its pages move. */
const TAB_DELAY = 300;

/** The terms of use and the privacy policy in short. */
export function TermsAndPrivacy({ initialTabIndex = 0 }: { initialTabIndex?: 0 | 1 }) {
  const text = useText();
  const bottom = useBottomInset();
  const links = {
    linkTermsOfUse: useSelect(selectTermsOfUseLink),
    linkPrivacyPolicy: useSelect(selectPrivacyPolicyLink),
  };
  const [index, setIndex] = useState(0);
  useAfter(true, TAB_DELAY, () => setIndex(initialTabIndex));

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <H1 style={styles.title}>{text(messages.app.termsAndPrivacy.title)}</H1>
      <TabView
        routes={getRoutes(text)}
        index={index}
        onIndexChange={setIndex}
        TabBar={TabBarCustom}
        renderScene={({ key }) => {
          const Scene = sceneMap[key];
          return <Scene {...links} />;
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  title: { padding: sizes.SPACING_BASE },
});
