import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { back } from '#/core/navigation/navigationService';
import { selectRequestStatus } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { askUser } from '#/ui/askUser';
import { useRequest } from '#/ui/useRequest';
import { selectChallengesWithUserStatus } from '../../challengesSelectors';
import { ChallengeActions, type ChallengeRecord } from '../../challengesSlice';
import { TrophiesActions } from '../../trophiesSlice';

const { challenges: words, commons } = messages.app;

/**
 * Whether the user likes or hides a challenge. A mark flips at once; the service's own word, which follows each press,
 * takes its place.
 */
export function useLikeAndHide(challenge: ChallengeRecord) {
  const { id } = challenge;
  const listed = useSelect(selectChallengesWithUserStatus).find((one) => one.id === id);
  const { isFavorit, isHidden: isHiddenThere } = (listed ?? challenge).extraInfo;
  const [pressed, setPressed] = useState<{ like?: boolean; hide?: boolean }>({});
  // It may say the same as before, when the record is, too.
  const hasAnswered = useSelector(selectRequestStatus(ChallengeActions.getChallenges)) === 'answered';
  const [seen, setSeen] = useState({ listed, hasAnswered });
  if (listed !== seen.listed || hasAnswered !== seen.hasAnswered) {
    setSeen({ listed, hasAnswered });
    if (listed !== seen.listed || hasAnswered) setPressed({});
  }
  const isFavourite = pressed.like ?? Boolean(isFavorit);
  const isHidden = pressed.hide ?? Boolean(isHiddenThere);

  const { send } = useRequest(TrophiesActions.likeHideTrophy);
  const navigation = useNavigation();
  const text = useText();
  async function flip(action: 'like' | 'hide', prevState: boolean) {
    setPressed({ ...pressed, [action]: !prevState });
    if (!(await send({ challengeId: id, action, prevState }))) setPressed({});
  }

  function onPressLike() {
    if (!isHidden) return void flip('like', isFavourite);
    alert(text(words.cantFavorite), text(words.cantFavoriteDesc), [{ text: text(commons.navigation.close) }]);
  }

  async function onPressHide() {
    if (isHidden) return void flip('hide', true);
    const isSure = await askUser(text(words.hideChallengeTitle), text(words.hideChallengeDesc), [
      { text: text(words.yesHide) },
      { text: text(commons.navigation.cancel), style: 'cancel' },
    ]);
    if (!isSure) return;
    void flip('hide', false);
    if (navigation.isFocused()) back();
  }

  return { isFavourite, isHidden, onPressLike, onPressHide };
}

export type LikeAndHide = ReturnType<typeof useLikeAndHide>;
