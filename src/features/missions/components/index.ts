export { MissionCard } from './MissionCard';
export { MissionHistoryComponent } from './MissionHistoryComponent';
