import { Guid } from '../../core/guid';
import { optional, record } from '../../core/record';
import type { ElementLayer } from '../../layers/element-layer';
import type { Meeting, MeetingSummaries } from '../../web/meetings/meeting';
import { Command } from '../command';
import { confirmed } from '../confirmed';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import { withProgress } from '../with-progress';

/** Brings the user into a meeting. */
class EnterCommand extends takes(
  Command,
  'consultService',
  'consultState',
  'viewFacade',
  'promptbox',
  'progress',
) {
  /** Not available in a meeting, nor during a request. */
  override isEnabled(): boolean {
    return this.consultState.isInMeeting() || this.progress.status();
  }

  protected listMeetings() {
    return new Promise<MeetingSummaries>((done, failed) =>
      this.consultService.getMeetingSummaries(done, failed),
    );
  }

  /** @param view asked for the meeting, and is no longer needed */
  protected enter(meeting: Meeting, view: string) {
    this.activeCommand('ManageMeeting', meeting);
    this.viewFacade.showView(view, false);
  }
}

export class CreateMeetingCommand extends EnterCommand {
  override onClick(arg?: unknown) {
    super.onClick(arg);
    this.viewFacade.activeView('centerView', 'createConsultInputView', {
      createMeeting: (name: string) => this.createMeeting(name),
    });
  }

  /** The user may want a second meeting of the same name. */
  async createMeeting(name: string) {
    let isTaken = false;
    const isListed = await withProgress(
      this,
      () => this.listMeetings(),
      '创建会议失败!',
      ({ summaries }) => {
        isTaken = summaries.some(summary => summary.name === name);
      },
    );
    if (!isListed) return;
    confirmed(this, isTaken && '会议名称重复，是否忽略？', () => this.createMeeting2(name));
  }

  createMeeting2(name: string) {
    return withProgress(
      this,
      () =>
        new Promise<Meeting>((done, failed) =>
          this.consultService.createMeeting(Guid.newGuid(), name, 'test', done, failed),
        ),
      '创建会议失败!',
      meeting => this.afterMeeting(meeting),
    );
  }

  afterMeeting(meeting: Meeting) {
    this.enter(meeting, 'createConsultInputView');
  }
}

export class JoinMeetingCommand extends EnterCommand {
  override onClick(arg?: unknown) {
    super.onClick(arg);
    withProgress(
      this,
      () => this.listMeetings(),
      '获取会议列表失败!',
      ({ summaries }) => {
        if (!summaries.length) {
          return this.promptbox.notify('当前服务器上没有可用的会议，你可以创建会议！');
        }
        this.viewFacade.activeView('centerView', 'joinConsultInputView', {
          meetingSummaries: summaries,
          joinMeeting: (meeting: unknown) => this.joinMeeting(meeting),
        });
      },
    );
  }

  joinMeeting(meeting: unknown) {
    return withProgress(
      this,
      () =>
        new Promise<Meeting>((done, failed) =>
          this.consultService.joinMeeting(meeting, done, failed),
        ),
      '加入会议失败!',
      joined => this.afterMeeting(joined),
    );
  }

  afterMeeting(meeting: Meeting) {
    this.enter(meeting, 'joinConsultInputView');
  }
}

/** Shows the meeting that the user is in. Hosts know it by this spelling. */
export class ManageMeetingcommand extends record(
  takes(Command, 'consultState', 'viewFacade', 'promptbox'),
  {
    /** Shows the symbols that members draw. */
    plotLayer: optional<ElementLayer>(),
  },
) {
  userId?: string | number;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.userId = context.user.userId;
  }

  /** Not available outside a meeting. */
  override isEnabled(): boolean {
    return !this.consultState.isInMeeting();
  }

  override onClick(meeting?: unknown) {
    super.onClick(meeting);
    const { viewFacade, plotLayer, userId: memberId } = this;
    const afterEndMeeting = () => this.afterEndMeeting();
    const reJoinMeeting = (again: unknown) => this.reJoinMeeting(again);
    viewFacade.showView('meetingView', {
      ...{ afterEndMeeting, reJoinMeeting, plotLayer, meeting, memberId },
    });
    viewFacade.showView('meetingMemberView', { meeting });
    viewFacade.showView('meetingMessageView', { meeting });
  }

  afterEndMeeting() {
    for (const view of ['meetingView', 'meetingMemberView', 'meetingMessageView']) {
      this.viewFacade.showView(view, false);
    }
  }

  reJoinMeeting(meeting: unknown) {
    this.onClick(meeting);
  }
}
