import { useNavigation } from '@react-navigation/native';
import { useState, type Dispatch, type SetStateAction } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { askUser } from '#/ui/askUser';
import { ChallengeActions, type ChallengeRecord } from '../../challengesSlice';
import { TrophiesActions } from '../../trophiesSlice';

const { challenges: words, commons } = messages.app;

/** Whether the user likes or hides a challenge. A mark flips at once, and back when the service didn't take it. */
export function useMarks({ id, extraInfo }: ChallengeRecord) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const text = useText();
  const [isFavourite, setIsFavourite] = useState(Boolean(extraInfo.isFavorit));
  const [isHidden, setIsHidden] = useState(Boolean(extraInfo.isHidden));

  function flip(action: 'like' | 'hide', prevState: boolean, setMark: Dispatch<SetStateAction<boolean>>) {
    setMark(!prevState);
    const data = { challengeId: id, action, prevState };
    // The request toggles: a list with the old mark would make the next press do the opposite of what it shows.
    const succeed = () => dispatch(ChallengeActions.getChallenges());
    const fail = (refusal: unknown) => {
      setMark((mark) => !mark);
      tellRefusal(dispatch)(refusal);
    };
    dispatch(TrophiesActions.likeHideTrophy(data, succeed, fail));
  }

  function onPressLike() {
    if (!isHidden) return flip('like', isFavourite, setIsFavourite);
    alert(text(words.cantFavorite), text(words.cantFavoriteDesc), [{ text: text(commons.navigation.close) }]);
  }

  async function onPressHide() {
    if (isHidden) return flip('hide', true, setIsHidden);
    const isSure = await askUser(text(words.hideChallengeTitle), text(words.hideChallengeDesc), [
      { text: text(words.yesHide) },
      { text: text(commons.navigation.cancel), style: 'cancel' },
    ]);
    if (!isSure) return;
    flip('hide', false, setIsHidden);
    if (navigation.isFocused()) back();
  }

  return { isFavourite, isHidden, onPressLike, onPressHide };
}

export type Marks = ReturnType<typeof useMarks>;
