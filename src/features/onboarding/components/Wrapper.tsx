import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Companions } from '#/assets/illustrations/Companions';
import messages, { useText } from '#/i18n/messages';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H1, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** The white panel at the screen's end. It asks for the country; the children are what there is to answer with. */
export function Wrapper({ children }: PropsWithChildren) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const { title, description } = messages.app.onboarding.welcome.language;
  return (
    <View style={[styles.column, { paddingTop: top + sizes.SPACING_BASE }]}>
      <Companions />
      <ScrollContainer style={styles.panel} contentContainerStyle={styles.content}>
        <H1>{text(title)}</H1>
        <P style={styles.description}>{text(description)}</P>
        {children}
      </ScrollContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  panel: {
    width: '100%',
    flexGrow: 0,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  content: { paddingTop: sizes.SPACING_M, paddingHorizontal: sizes.SPACING_BASE },
  description: { marginTop: sizes.SPACING_XXS, marginBottom: sizes.SPACING_BASE, color: colors.TEXT_GREY_MEDIUM },
});
