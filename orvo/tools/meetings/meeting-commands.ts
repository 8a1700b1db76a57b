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

  /**
   * Asks the service, and goes on when that is over: the views that come then may ask for more, and what
   * goes wrong in them is no failure of the request.
   */
  protected async ask<Answer>(
    request: () => Promise<Answer>,
    complaint: string,
    goOn: (answer: Answer) => void,
  ) {
    let answer: Answer;
    const isAnswered = await withProgress(this, request, complaint, given => {
      answer = given;
    });
    if (isAnswered) goOn(answer!);
  }

  protected async listMeetings() {
    const { summaries } = await new Promise<MeetingSummaries>((done, failed) =>
      this.consultService.getMeetingSummaries(done, failed),
    );
    // Those of a kind that nobody knows arrive as gaps.
    return summaries.filter(Boolean);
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
  createMeeting(name: string) {
    return this.ask(
      async () => (await this.listMeetings()).some(summary => summary.name === name),
      '创建会议失败!',
      isTaken =>
        confirmed(this, isTaken && '会议名称重复，是否忽略？', () => this.createMeeting2(name)),
    );
  }

  createMeeting2(name: string) {
    return this.ask(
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
    this.ask(
      () => this.listMeetings(),
      '获取会议列表失败!',
      meetingSummaries => {
        if (!meetingSummaries.length) {
          return this.promptbox.notify('当前服务器上没有可用的会议，你可以创建会议！');
        }
        this.viewFacade.activeView('centerView', 'joinConsultInputView', {
          meetingSummaries,
          joinMeeting: (meeting: unknown) => this.joinMeeting(meeting),
        });
      },
    );
  }

  joinMeeting(meeting: unknown) {
    return this.ask(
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
