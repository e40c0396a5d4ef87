import { isNO, isUS } from '#/core/locale/localeCodes';
import messages from '#/i18n/messages';
import { windowHeight } from '#/ui/theme/scaling';

const { slider } = messages.app.getStarted;

/** A slide of the usual height would have its words out of sight. */
export const isLowWindow = windowHeight < 700;

const always = () => true;
const withMoney = (_countryCode: string, hasCash: boolean) => hasCash;
const withoutMoney = (_countryCode: string, hasCash: boolean) => !hasCash;
const hasCashback = (countryCode: string) => isUS(countryCode) || isNO(countryCode);

const rewardWithoutMoney = { ...slider.slide2, description: slider.slide2.descriptionWithoutMoney };

const SLIDES = [
  { key: 'Step1', texts: slider.slide1, scene: 'scan', shouldBeRendered: always },
  { key: 'Step2', texts: slider.slide2, scene: 'reward', shouldBeRendered: withMoney },
  { key: 'Step2WithoutMoney', texts: rewardWithoutMoney, scene: 'reward', shouldBeRendered: withoutMoney },
  { key: 'Step3', texts: slider.slide3, scene: 'climate', shouldBeRendered: always },
  { key: 'Step4', texts: slider.slide4, scene: 'station', shouldBeRendered: always },
  { key: 'Step5', texts: slider.slide5, scene: 'ownStation', shouldBeRendered: always },
  { key: 'Step6', texts: slider.slide6, scene: 'cashback', shouldBeRendered: hasCashback },
] as const;

export const getSlidesForRender = (countryCode: string, hasCash: boolean) =>
  SLIDES.filter((slide) => slide.shouldBeRendered(countryCode, hasCash));
