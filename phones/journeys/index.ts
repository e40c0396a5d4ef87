import type { Journeys } from '../simulatedPhone';
import { accounts } from './accounts';
import { atTheBins } from './atTheBins';
import { cameras } from './cameras';
import { edges } from './edges';
import { everyRoute } from './everyRoute';
import { files } from './files';
import { hands } from './hands';
import { home } from './home';
import { keyboard } from './keyboard';
import { links } from './links';
import { longWords } from './longWords';
import { mainRoad } from './mainRoad';
import { motion } from './motion';
import { network } from './network';
import { newStation } from './newStation';
import { newYear } from './newYear';
import { otherApps } from './otherApps';
import { otherPhones } from './otherPhones';
import { pages } from './pages';
import { payments } from './payments';
import { place } from './place';
import { questions } from './questions';
import { screenReader } from './screenReader';
import { shoppingList } from './shoppingList';
import { smallWindows } from './smallWindows';
import { swipes } from './swipes';
import { windows } from './window';
import { worldwide } from './worldwide';

export const journeys: Journeys[] = [
  mainRoad,
  atTheBins,
  cameras,
  keyboard,
  edges,
  links,
  accounts,
  everyRoute,
  otherApps,
  otherPhones,
  pages,
  payments,
  place,
  swipes,
  screenReader,
  questions,
  hands,
  home,
  network,
  windows,
  files,
  motion,
  newStation,
  newYear,
  longWords,
  shoppingList,
  smallWindows,
  worldwide,
];
