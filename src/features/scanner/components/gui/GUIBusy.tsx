import { Loader } from '#/ui/Loader';
import { ScanFrame } from './ScanFrame';

export const GUIBusy = () => (
  <ScanFrame>
    <Loader size="large" />
  </ScanFrame>
);
