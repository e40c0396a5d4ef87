import { StyleSheet } from 'react-native';
import type { ApiEnvelope } from '#/api/rest/Api';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { H4, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

/** The service's own words on why a challenge can't be started. */
export function TriggerChallengeError({
  trophyValidationStatusError,
}: {
  trophyValidationStatusError?: ApiEnvelope | null;
}) {
  const [title, text] = ['title', 'text'].map((field) =>
    getValueFromPath<string>(trophyValidationStatusError, `extra_info.${field}`),
  );
  return (
    <>
      {title ? (
        <H4 accessibilityRole="header" style={styles.words}>
          {title}
        </H4>
      ) : null}
      {text ? <P style={styles.words}>{text}</P> : null}
    </>
  );
}

const styles = StyleSheet.create({
  words: { marginTop: sizes.SPACING_XS, textAlign: 'center' },
});
