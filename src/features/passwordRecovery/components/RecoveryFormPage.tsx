import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormPage } from '#/ui/form/FormPage';
import { ARROW_TOP } from '#/ui/header/headerHeight';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { useBottomInset } from '#/ui/layout/useBottomInset';
import { colors, sizes } from '#/ui/theme/theme';
import { AuthScreensHeader } from './AuthScreensHeader';

type Props = PropsWithChildren<{ title: string; description: string; hasBackButton?: boolean }>;

/** A form under a purple band that says what it is for. */
export function RecoveryFormPage({ title, description, hasBackButton = false, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: useBottomInset() }]}>
      <View style={[styles.strip, { paddingTop: top + (hasBackButton ? ARROW_TOP : sizes.SPACING_BASE) }]}>
        {hasBackButton && <VyHeaderBackButton color={colors.TEXT_HIGHLIGHT} />}
      </View>
      <FormPage hiddenBackgroundColorTop={colors.BACKGROUND_PURPLE} contentContainerStyle={styles.column}>
        <AuthScreensHeader
          title={title}
          description={description}
          colorBackground={colors.BACKGROUND_PURPLE}
          colorText={colors.TEXT_HIGHLIGHT}
        />
        <View style={styles.form}>{children}</View>
      </FormPage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  strip: { zIndex: 1, alignItems: 'flex-start', backgroundColor: colors.BACKGROUND_PURPLE },
  column: { flexGrow: 1 },
  form: {
    flexGrow: 1,
    padding: sizes.SPACING_BASE,
    paddingTop: sizes.SPACING_M,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
