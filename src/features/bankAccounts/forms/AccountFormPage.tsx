import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { useWhen } from '#/core/components/useWhen';
import { FormError } from '#/ui/form/FormError';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { KeyboardAwareScrollView } from '#/ui/layout/KeyboardAwareScrollView';
import { H3 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

type Props = { picture?: ReactNode; title: string; children: ReactNode };

/** The frame of the forms that add an account. A refusal stands at its top, and is brought into view. */
export function AccountFormPage({ picture, title, children }: Props) {
  const { error } = useFormStatus();
  const scrollView = useRef<ScrollView>(null);
  useWhen(error, () => scrollView.current?.scrollTo({ y: 0 }));

  return (
    <KeyboardAwareScrollView ref={scrollView} keyboardShouldPersistTaps="handled">
      <View style={styles.page}>
        {picture}
        <FormError error={error} />
        <H3>{title}</H3>
        {children}
      </View>
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_L },
});
