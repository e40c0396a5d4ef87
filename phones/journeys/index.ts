import type { Journeys } from '../playPhone';
import { edges } from './edges';
import { everyRoute } from './everyRoute';
import { mainRoad } from './mainRoad';

export const journeys: Journeys[] = [mainRoad, edges, everyRoute];
