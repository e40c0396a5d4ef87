import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useText } from '#/i18n/messages';
import { explainNoPosition } from './noPositionTexts';

/** For a press that needs to know where the user is, when the phone can't tell. */
export function useNoPositionNotice() {
  const text = useText();
  const notify = tellRefusal(useDispatch());
  return () => notify(explainNoPosition(text));
}
