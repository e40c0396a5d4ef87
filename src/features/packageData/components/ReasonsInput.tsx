import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { InputTextError } from '#/ui/form/InputWrapper';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { CheckboxLine } from '#/ui/listItems/CheckboxLine';
import { H3 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

const REASONS = Object.entries(messages.app.scanner.productCard.report.reason);

/** What is wrong with a package's data; several things may be. */
export function ReasonsInput({ input, meta }: { input?: FieldInput<string[]>; meta?: FieldMeta }) {
  const text = useText();
  const label = text(messages.app.stations.reportScreen.reasonLabel);
  const ticked = input?.value || [];
  const toggle = (reason: string) =>
    input?.onChange?.(ticked.includes(reason) ? ticked.filter((other) => other !== reason) : [...ticked, reason]);
  return (
    <AccessibleView role="group" aria-label={label}>
      <H3 style={styles.title}>{label}</H3>
      {REASONS.map(([reason, message]) => (
        <CheckboxLine
          key={reason}
          label={text(message)}
          value={ticked.includes(reason)}
          onPress={() => toggle(reason)}
          styleWrapper={styles.line}
        />
      ))}
      <InputTextError {...meta} />
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: sizes.SPACING_XS },
  line: { flex: 0, flexBasis: 'auto', paddingVertical: sizes.SPACING_S },
});
