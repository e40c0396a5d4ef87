import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { PICTURE_CHOICE_CANCELLED } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { filePicker, type PickedFile } from '#/platform/filePicker';
import { removePhoto } from '#/platform/removeDocument';
import { Touchable } from '#/ui/button/Touchable';
import { GreenPencilIcon } from '#/ui/header/GreenPencilIcon';
import UserProfileImage from '#/ui/profileImage/VyProfileImage';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';

/** The user's picture, which a tap exchanges for one of the photo library. */
export function VyProfileImageForm() {
  const dispatch = useDispatch();
  const text = useText();
  const update = useRequest(UserActions.updateImage);

  function upload(picture: PickedFile | null) {
    if (!picture) return void dispatch(UserActions.updateImageFail(PICTURE_CHOICE_CANCELLED));
    const { uri, name: fileName, mimeType } = picture;
    // The picture in the tab bar tells of a failure.
    const sending = update.send({ uri, fileName, mimeType }, () => true);
    void sending.then((isDone) => (isDone ? dispatch(UserActions.updateImageSuccess(uri)) : removePhoto(uri)));
  }

  const choose = () => filePicker.pickPicture().then(upload, (error) => dispatch(UserActions.updateImageError(error)));

  return (
    <Touchable
      testID="button-change-image"
      aria-label={text(messages.app.settings.imageUpload.change)}
      onPress={choose}
      style={styles.picture}
    >
      <UserProfileImage size={100} progressColor={colors.BACKGROUND_WHITE} />
      <GreenPencilIcon styleWrapper={styles.pencil} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  pencil: { position: 'absolute', right: -4, bottom: -2 },
});
