import Supercluster from 'supercluster';
import type { Station } from '#/api/records/station';
import type { MapRegion } from '#/platform/map/types';
import { boxOf, zoomOf } from './regions';

export type StationCluster = Supercluster.ClusterFeature<Supercluster.AnyProps>;

/** What one marker stands for. */
export type MarkerEntry = Station | StationCluster;

export const isCluster = (entry: MarkerEntry): entry is StationCluster => entry.properties.cluster;

export const CLUSTERING = { radius: 60, nodeSize: 128, maxZoom: 18 };

/** Puts stations that would cover each other under one marker, for every zoom at once. */
export function clusterStations(stations: Station[]) {
  const index = new Supercluster(CLUSTERING).load(stations);
  return {
    stations,
    inView: (region: MapRegion) => index.getClusters(boxOf(region), zoomOf(region)) as MarkerEntry[],
    /** Where the cluster falls apart. */
    splitZoom: (cluster: StationCluster) => index.getClusterExpansionZoom(cluster.properties.cluster_id),
  };
}

export type StationClusters = ReturnType<typeof clusterStations>;
