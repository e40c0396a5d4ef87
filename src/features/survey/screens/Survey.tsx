import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import type { NewsItem } from '#/api/records/newsItem';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { navigateWithoutHistory } from '#/core/navigation/navigationService';
import { SURVEY_SCREEN_SUBMITTED } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { colors } from '#/ui/theme/theme';
import { backToNews, useBackToNews } from '../backToNews';
import { Questionnaire } from '../components/Questionnaire';
import { VyHeaderBackButton } from '../components/VyHeaderBackButton';
import { selectIsInProgress } from '../surveySelectors';
import { SurveyActions, type SurveyAnswer } from '../surveySlice';

const { title, description } = messages.app.survey.alert.leavingSurvey;
const { yes, no } = messages.app.commons.navigation;

export function Survey() {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { item }: { item?: NewsItem } = useRoute().params ?? {};
  const inProgress = useSelect(selectIsInProgress);
  useBackToNews();

  async function leave() {
    if (await askUser(text(title), text(description), [{ text: text(yes) }, { text: text(no), style: 'cancel' }]))
      backToNews();
  }

  function submit(notificationId: string, answers: SurveyAnswer[]) {
    const thank = () => navigation.isFocused() && navigateWithoutHistory([SURVEY_SCREEN_SUBMITTED]);
    dispatch(SurveyActions.submitSurvey({ notificationId, answers }, thank, tellRefusal(dispatch)));
  }

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <VyHeaderBackButton
        title={text(messages.app.newsCenter.survey.header.title)}
        onPress={item ? leave : backToNews}
      />
      {item && (
        <Questionnaire
          key={item.id}
          item={item}
          inProgress={inProgress}
          onSubmit={(answers) => submit(item.id, answers)}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });
