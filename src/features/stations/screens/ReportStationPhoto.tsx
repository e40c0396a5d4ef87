import { useDispatch } from 'react-redux';
import { back } from '#/core/navigation/navigationService';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import { StationActions } from '../stationSlice';

/** Takes the photo that goes with a report. */
export function ReportStationPhoto() {
  const dispatch = useDispatch();
  return (
    <TakePhoto
      onNewPhoto={({ img }) => {
        dispatch(StationActions.saveReportStationImage(img));
        back();
      }}
    />
  );
}
