import type { Journeys } from '../playPhone';
import { accounts } from './accounts';
import { cameras } from './cameras';
import { edges } from './edges';
import { everyRoute } from './everyRoute';
import { files } from './files';
import { hands } from './hands';
import { keyboard } from './keyboard';
import { links } from './links';
import { mainRoad } from './mainRoad';
import { motion } from './motion';
import { network } from './network';
import { newStation } from './newStation';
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

export const journeys: Journeys[] = [
  mainRoad,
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
  network,
  windows,
  files,
  motion,
  newStation,
  shoppingList,
  smallWindows,
];
