import { performance } from 'node:perf_hooks';
import Supercluster from 'supercluster';
import type { Station } from '../src/api/records/station';
import { CLUSTERING } from '../src/features/stations/components/map/clusterStations';
