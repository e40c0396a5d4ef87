import { isNO, isUS } from '#/core/locale/localeCodes';
import messages from '#/i18n/messages';

const { slider } = messages.app.getStarted;

const always = () => true;
const hasCashback = (countryCode: string) => isUS(countryCode) || isNO(countryCode);

const SLIDES = [
  { key: 'Step1', texts: slider.slide1, scene: 'scan', shouldBeRendered: always },
  { key: 'Step2', texts: slider.slide2, scene: 'reward', shouldBeRendered: always },
  { key: 'Step3', texts: slider.slide3, scene: 'climate', shouldBeRendered: always },
  { key: 'Step4', texts: slider.slide4, scene: 'station', shouldBeRendered: always },
  { key: 'Step5', texts: slider.slide5, scene: 'ownStation', shouldBeRendered: always },
  { key: 'Step6', texts: slider.slide6, scene: 'cashback', shouldBeRendered: hasCashback },
] as const;

export const getSlidesForRender = (countryCode: string) =>
  SLIDES.filter((slide) => slide.shouldBeRendered(countryCode));
