import type { Journeys } from '../playPhone';
import { accounts } from './accounts';
import { cameras } from './cameras';
import { edges } from './edges';
import { everyRoute } from './everyRoute';
import { hands } from './hands';
import { keyboard } from './keyboard';
import { links } from './links';
import { mainRoad } from './mainRoad';
import { otherApps } from './otherApps';
import { payments } from './payments';
import { place } from './place';
import { questions } from './questions';
import { screenReader } from './screenReader';
import { swipes } from './swipes';

export const journeys: Journeys[] = [
  mainRoad,
  cameras,
  keyboard,
  edges,
  links,
  accounts,
  everyRoute,
  otherApps,
  payments,
  place,
  swipes,
  screenReader,
  questions,
  hands,
];
