import type { ComponentType } from 'react';
import messages from '#/i18n/messages';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { WithPermissions } from '#/ui/permissions/WithPermissions';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import { CheckingOverlay } from '../components/photo/CheckingOverlay';
import { PhotoAdviceSheet } from '../components/photo/PhotoAdviceSheet';
import { usePhotoStep } from '../components/photo/usePhotoStep';
import { WizardStep } from '#/ui/layout/WizardStep';
import { subtitleOf, type WizardParams } from '../wizardParams';

type CameraProps = { params: WizardParams };

function StationCamera({ params }: CameraProps) {
  const step = usePhotoStep(params);
  return (
    <>
      <TakePhoto
        withFlashlight
        withInfoButton
        withCameraFrame
        isRoundedCorner
        cameraFrameText={params.photoInstruction}
        inProgress={step.inProgress}
        onInfoButtonPress={step.openHelpGuides}
        onNewPhoto={step.takePhoto}
      />
      <CheckingOverlay phase={step.phase} />
      <PhotoAdviceSheet step={step} params={params} />
    </>
  );
}

const PermittedCamera: ComponentType<CameraProps> = WithPermissions({
  permissions: [
    { type: PERMISSION_TYPES_FOR_HOC.CAMERA, required: true, fullScreen: true },
    { type: PERMISSION_TYPES_FOR_HOC.GEOLOCATION, required: true, fullScreen: true },
  ],
})(StationCamera);

/** The user photographs the bins. */
export function VyTakeStationPhoto(params: WizardParams) {
  const progress = params.public ? 0.75 : 0.8;
  return (
    <WizardStep
      subtitle={subtitleOf(params)}
      title={messages.app.stations.createStation.header.takePhoto}
      progress={params.isABasedBinCreation ? 0.5 : progress}
    >
      <PermittedCamera params={params} />
    </WizardStep>
  );
}
