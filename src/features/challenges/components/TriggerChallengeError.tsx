import { StyleSheet } from 'react-native';
import type { ApiEnvelope } from '#/api/rest/Api';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import messages, { useText } from '#/i18n/messages';
import { Heading, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

/** The service's own words on why a challenge can't be started, or ours where it has none. */
export function TriggerChallengeError({
  trophyValidationStatusError,
}: {
  trophyValidationStatusError?: ApiEnvelope | null;
}) {
  const text = useText();
  const [title, reason] = ['title', 'text'].map((field) =>
    getValueFromPath<string>(trophyValidationStatusError, `extra_info.${field}`),
  );
  if (!title && !reason) return <P style={styles.words}>{text(messages.app.challenges.trigger.unavailable)}</P>;
  return (
    <>
      {title ? <Heading style={styles.words}>{title}</Heading> : null}
      {reason ? <P style={styles.words}>{reason}</P> : null}
    </>
  );
}

const styles = StyleSheet.create({
  words: { marginTop: sizes.SPACING_XS, textAlign: 'center' },
});
