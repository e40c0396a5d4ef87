import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { emailReturnRoute } from './flowRoutes';
import { returnTo, type StackNavigation } from './returnTo';

/** Leaves for the flow that `mode` names once the e-mail's link was followed, here or on another device. */
export function useFollowedLink(mode: string | undefined, isByCode = false) {
  const store = useStore<RootState>();
  const text = useText();
  const navigation = useNavigation<StackNavigation>();
  const isVerified = useSelect(isEmailVerified);
  const [wasVerified] = useState(isVerified);
  const isDone = useIsFocused() && isVerified && !wasVerified && !isByCode;

  useWhen(isDone, () => {
    returnTo(emailReturnRoute(mode), navigation);
    const message = text(messages.app.verifyEmail.emailVerified);
    const { notifications } = store.getState().appNotification;
    // A link that was opened here has been answered already.
    if (notifications.some((notice) => notice.visible && notice.message === message)) return;
    store.dispatch(AppNotificationActions.addNotification({ message, icon: 'check-circle' }));
  });
}
