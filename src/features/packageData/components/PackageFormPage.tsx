import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/ui/button/Button';
import { FormError } from '#/ui/form/FormError';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { colors, sizes } from '#/ui/theme/theme';

/** A form that fills a screen. Its button scrolls along, so that it hides no choice and no error. */
export function PackageFormPage({ button, children }: { button: string; children: ReactNode }) {
  const { error, submitting, submit } = useFormStatus();
  return (
    <ScrollContainer keyboardAware style={styles.page} contentContainerStyle={styles.column}>
      {children}
      <View style={styles.end}>
        <FormError error={error} />
        <Button inProgress={submitting} onPress={submit}>
          {button}
        </Button>
      </View>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.BACKGROUND_WHITE },
  column: { flexGrow: 1, gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  end: { marginTop: 'auto' },
});
