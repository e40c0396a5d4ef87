import { useEffect, useState } from 'react';
import { held } from '../camera';
import { useValue } from '../createValue';
import { isAllowed, WHERE_TO_ALLOW } from '../isAllowed';
import { Section } from '../parts/Section';
import { Shelf } from '../parts/Shelf';
import { phone } from '../phone';
import { useOverview } from '../service';

async function askForWebcam() {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true });
  stream.getTracks().forEach((track) => track.stop());
}

export function Packages() {
  const { packages } = useOverview();
  const waiting = useValue(held);
  const [webcam, setWebcam] = useState<'off' | 'on' | 'refused'>('off');
  useEffect(() => void isAllowed('camera').then((isOn) => isOn && setWebcam('on')), []);
  useEffect(() => phone.set('webcam', webcam === 'on'), [webcam]);

  const toggle = () =>
    webcam === 'on'
      ? setWebcam('off')
      : askForWebcam().then(
          () => setWebcam('on'),
          () => setWebcam('refused'),
        );

  return (
    <Section
      title="Scan a package"
      hint={
        waiting
          ? 'It waits before the camera until the scanner is open.'
          : 'Click one to hold it before the phone’s camera.'
      }
      action={
        <button className="quiet" onClick={toggle}>
          {webcam === 'on' ? 'Turn my webcam off' : 'Use my webcam'}
        </button>
      }
    >
      {webcam === 'refused' && <p role="alert">No webcam was given. {WHERE_TO_ALLOW}</p>}
      <Shelf things={packages} />
    </Section>
  );
}
