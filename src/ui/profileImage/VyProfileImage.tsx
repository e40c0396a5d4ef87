import type { ComponentProps } from 'react';
import type { RequestFailure } from '#/api/rest/RequestFailure';
import { selectIsOnline, selectShowCheckNetworkPopup, selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { PICTURE_CHOICE_CANCELLED } from '#/core/user/User';
import {
  isImageUpdateInProgress,
  selectImageFailures,
  selectImageUploadError,
  selectProfileImage,
} from '#/core/user/userSelectors';
import { RoundPicture } from './RoundPicture';
import { useUploadAlert } from './useUploadAlert';

type Props = Omit<ComponentProps<typeof RoundPicture>, 'source'> & {
  /** Shown in place of the user's own picture. */
  image?: ComponentProps<typeof RoundPicture>['source'];
  imageProfile?: ComponentProps<typeof RoundPicture>['source'];
  /** Why the last upload failed. */
  imageError?: string;
  /** How many have failed so far. */
  failures?: number;
  /** The app itself tells that it is offline. */
  isOnline?: boolean;
  /** A popup has told already why it failed. */
  isTold?: boolean;
  /** Something on the way has taken it. */
  isLost?: boolean;
};

const TOO_LARGE = 413;

/** Whether a page of something on the way has come in place of the service's answer. It may know of a file's size. */
const isBlockedByProxy = ({ isProxyPage, status }: Partial<RequestFailure>) =>
  Boolean(isProxyPage) && status !== TOO_LARGE;

/** A user's picture in a circle. With a `progressColor` it also tells of an upload that failed. */
export function VyProfileImage({
  image,
  imageProfile,
  imageError = '',
  failures = 0,
  isOnline = true,
  isTold = false,
  isLost = false,
  ...props
}: Props) {
  const hasFailed = imageError && imageError !== PICTURE_CHOICE_CANCELLED;
  const canAlert = Boolean(props.progressColor) && isOnline && !isTold;
  useUploadAlert(hasFailed ? `${failures}: ${imageError}` : '', canAlert, isLost);
  return <RoundPicture {...props} source={image || imageProfile} />;
}

/** Follows the signed-in user's picture and its upload, unless it is given the `image` of someone else. */
export default function UserProfileImage({ image, ...props }: Props) {
  const imageProfile = useSelect(selectProfileImage);
  const inProgress = useSelect(isImageUpdateInProgress);
  const imageError = useSelect(selectImageUploadError);
  const failures = useSelect(selectImageFailures);
  const isOnline = useSelect(selectIsOnline);
  const isNetworkTold = useSelect(selectShowCheckNetworkPopup);
  const isServiceTold = useSelect(selectShowMaintenancePopup);
  return image ? (
    <RoundPicture {...props} source={image} inProgress={false} />
  ) : (
    <VyProfileImage
      {...props}
      imageProfile={imageProfile}
      inProgress={inProgress}
      imageError={String(imageError)}
      failures={failures}
      isOnline={isOnline}
      isTold={isNetworkTold || isServiceTold}
      isLost={isBlockedByProxy(imageError as Partial<RequestFailure>)}
    />
  );
}
