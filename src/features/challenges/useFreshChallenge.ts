import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { selectChallengesWithUserStatus } from './challengesSelectors';
import type { ChallengeRecord } from './challengesSlice';

/** The record that a screen was opened with, until the list is fetched again: the stream's is ahead of an older list. */
export function useFreshChallenge(opened: ChallengeRecord) {
  const list = useSelect(selectChallengesWithUserStatus);
  const [olderList] = useState(list);
  return (list !== olderList && list.find(({ id }) => id === opened.id)) || opened;
}
