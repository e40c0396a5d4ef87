import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { linkTypes, NEWS_TYPES } from '#/core/constants';
import { openEmailClient } from '#/core/links/openEmailClient';
import { share } from '#/core/links/share';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE, SURVEY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectName } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { openLinkByType } from '#/services/links/openLinkByType';
import { Button } from '#/ui/button/Button';
import { sizes } from '#/ui/theme/theme';
import { drawMailTemplate } from '../drawMailTemplate';

const { general, product } = messages.app.newsCenter.inner;

const WEB_ADDRESS = /^\s*https?:\/\//i;

/** What the reader can do about a news item. */
export function NewsButtons({ item }: { item: NewsItem }) {
  const text = useText();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const name = useSelect(selectName);
  const { type, title, shortDescription, deepLink, showShareButton, companyId, webButton } = item;
  const { email, name: companyName = '', alreadyConnected = false } = companyId?.data ?? {};
  const isProduct = type === NEWS_TYPES.PRODUCT;

  // Alone in its stack, so that the store is not loaded below it.
  const openSurvey = () => navigate(BALANCE, { screen: SURVEY_SCREEN, params: { item } });

  function shareNews() {
    const message = [title, shortDescription, deepLink].filter(Boolean).join(' ');
    return share({ title: message, message });
  }

  function writeToCompany() {
    const { subject, body } = drawMailTemplate(alreadyConnected);
    return openEmailClient({ email, subject: text(subject, { name }), body: text(body, { name }) });
  }

  function followLink() {
    const { type: kind, link } = webButton;
    if (!link || !kind || (kind === linkTypes.web && !WEB_ADDRESS.test(link))) return;
    return openLinkByType(kind, link, navigation);
  }

  return (
    <View style={styles.buttons}>
      {type === NEWS_TYPES.SURVEY && <Button onPress={openSurvey}>{text(general.buttons.survey.text)}</Button>}
      {!isProduct && showShareButton ? <Button onPress={shareNews}>{text(general.shareNews.buttonText)}</Button> : null}
      {isProduct && email ? (
        <Button onPress={writeToCompany}>
          {text((alreadyConnected ? product.givePraise : product.notify).buttonText, { companyName })}
        </Button>
      ) : null}
      {webButton?.show ? <Button onPress={followLink}>{webButton.label}</Button> : null}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { marginTop: 'auto', gap: sizes.SPACING_XS } });
