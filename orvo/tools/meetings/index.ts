/** Meetings on the map. Only the older build publishes them. */

export { CommandName } from './command-name';
export { MeetingHandler, MessageHandler } from './handlers';
export { CreateMeetingCommand, JoinMeetingCommand, ManageMeetingcommand } from './meeting-commands';
export {
  AddMessageVisitor,
  ConsultVisitor,
  RemoveMessageVisitor,
  UpdateMessageVisitor,
} from './visitors';
