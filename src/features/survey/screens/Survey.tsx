import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import type { NewsItem } from '#/api/records/newsItem';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { navigateWithoutHistory } from '#/core/navigation/navigationService';
import { SURVEY_SCREEN_SUBMITTED } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { EmptyState } from '#/ui/layout/EmptyState';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { backToNews, useBackButtonToNews } from '../backToNews';
import { Questionnaire } from '../components/Questionnaire';
import { VyHeaderBackButton } from '../components/VyHeaderBackButton';
import { SurveyActions, type SurveyAnswer } from '../surveySlice';

const { title, description } = messages.app.survey.alert.leavingSurvey;
const { yes, no } = messages.app.commons.navigation;

export function Survey({ item }: { item: NewsItem | undefined }) {
  const text = useText();
  const dispatch = useDispatch();
  const { run, isRunning } = useRequest(SurveyActions.submitSurvey);
  useBackButtonToNews();

  async function leave() {
    if (await askUser(text(title), text(description), [{ text: text(yes) }, { text: text(no), style: 'cancel' }]))
      backToNews();
  }

  const submit = (notificationId: string, answers: SurveyAnswer[]) =>
    void run({ notificationId, answers }).then(
      () => navigateWithoutHistory([SURVEY_SCREEN_SUBMITTED]),
      tellRefusal(dispatch),
    );

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <VyHeaderBackButton
        title={text(messages.app.newsCenter.survey.header.title)}
        onPress={item ? leave : backToNews}
      />
      {item ? (
        <Questionnaire
          key={item.id}
          item={item}
          inProgress={isRunning}
          onSubmit={(answers) => submit(item.id, answers)}
        />
      ) : (
        <EmptyState title={text(messages.app.newsCenter.noContentTitle)} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });
