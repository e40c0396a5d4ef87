import { useDispatch } from 'react-redux';
import { back } from '#/core/navigation/navigationService';
import { StationActions } from '#/features/stations/stationSlice';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import type { CapturedPhoto } from '#/ui/photo/useCapture';

/** Takes a new photo of the station that is being edited; the form sends it. */
export function VyUpdateStationPhoto() {
  const dispatch = useDispatch();

  function keep({ img: image }: CapturedPhoto) {
    if (!image.base64) return;
    dispatch(StationActions.saveStateCreateStation({ image }));
    back();
  }

  return <TakePhoto withFlashlight onNewPhoto={keep} />;
}
