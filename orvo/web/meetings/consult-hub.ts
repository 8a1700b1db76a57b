import { HubConnection } from './hub/connection';

const methods = [
  ...(['add', 'checkMeeting', 'createMeeting', 'endMeeting', 'exitMeeting'] as const),
  ...(['forceExitMeeting', 'getMeetingSummaries', 'isExistMeeting', 'joinMeeting'] as const),
  ...(['remove', 'transferChairman', 'update'] as const),
];

export type ConsultMethod = (typeof methods)[number];

type Hubs = {
  consultHub: HubConnection<ConsultMethod>;
  ConsultService: HubConnection<ConsultMethod>['hub'];
};

const hubs = {} as Hubs;

/** Prepares a connection to the meetings of a server; the page has one, the latest. */
export function ConsultHub(): Hubs {
  const consultHub = new HubConnection('/signalr', 'ConsultService', methods);
  return Object.assign(hubs, { consultHub, ConsultService: consultHub.hub });
}
