import { StyleSheet } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { backToNews, useBackButtonToNews } from '../backToNews';

const { title, description } = messages.app.survey.submittedScreen;

export function SurveySubmitted() {
  const text = useText();
  useBackButtonToNews();
  return (
    <WithHeaderAndDescription
      filled
      image={<Flitt width={164} height={160} style={[styles.bird]} />}
      header={text(title)}
      description={text(description)}
    >
      <Button onPress={backToNews}>{text(messages.app.commons.navigation.close)}</Button>
    </WithHeaderAndDescription>
  );
}

const styles = StyleSheet.create({ bird: { marginTop: 64, marginBottom: 24 } });
