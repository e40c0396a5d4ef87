import {
  BottleDrawing,
  BulbDrawing,
  CarDrawing,
  HairDryerDrawing,
  ShowerDrawing,
  VacuumDrawing,
} from '#/assets/illustrations/co2Drawings';
import { useSelect } from '#/core/store/useSelect';
import {
  selectCarbonStatBottles,
  selectCarbonStatCar,
  selectCarbonStatHairDrying,
  selectCarbonStatLamp,
  selectCarbonStatShowering,
  selectCarbonStatVacuuming,
} from '#/features/balance/balanceSelectors';
import messages, { useText } from '#/i18n/messages';

const { hairDrying, showering, car, vacuuming, bottles, light } = messages.app.dashboard.squareBlocks;

/** The user's saved carbon dioxide in six everyday things, each with the properties of its `SquareBox`. */
export function useCo2Equivalents() {
  const text = useText();
  return [
    {
      id: 'hairDrying',
      image: HairDryerDrawing,
      value: useSelect(selectCarbonStatHairDrying),
      description: text(hairDrying),
    },
    {
      id: 'showering',
      image: ShowerDrawing,
      value: useSelect(selectCarbonStatShowering),
      description: text(showering),
    },
    { id: 'car', image: CarDrawing, value: useSelect(selectCarbonStatCar), description: text(car) },
    { id: 'vacuum', image: VacuumDrawing, value: useSelect(selectCarbonStatVacuuming), description: text(vacuuming) },
    { id: 'bottles', image: BottleDrawing, value: useSelect(selectCarbonStatBottles), description: text(bottles) },
    { id: 'lamp', image: BulbDrawing, value: useSelect(selectCarbonStatLamp), description: text(light) },
  ];
}
