/*
 * Holds the texts of the user agreement and the privacy policy as data, in sections of a heading
 * and clauses. Both lists are built through `clause`, so their entries share one shape. The
 * operator's name, contacts and policy link come from the settings and are put into the texts
 * once, when the module loads.
 */
import { operator } from '../common/settings.ts';

export interface Section {
  heading: string;
  clauses: { text: string; cases?: string[] }[];
}

/**
 * The first argument is the clause itself, the rest are the points listed under it: `clause('a',
 * 'b', 'c')` gives `{ text: 'a', cases: ['b', 'c'] }`. Without further arguments `cases` is an
 * empty array, not undefined, so its presence alone doesn't mean that there are points to show.
 */
const clause = (text: string, ...cases: string[]) => ({ text, cases });

export const agreement: Section[] = [
  {
    heading: '协议的确认与变更',
    clauses: [
      clause(
        `本协议由您与${operator.name}共同订立。您点击“同意”或使用本软件，即表示接受本协议的全部条款。`,
      ),
      clause(
        '我们可能根据业务需要修改本协议，并在本软件内公布。修改后您继续使用本软件，视为接受修改后的协议。',
      ),
    ],
  },
  {
    heading: '服务内容',
    clauses: [
      clause(
        '本软件供消防物联网硬件的安装人员在现场使用，主要提供以下服务：',
        '登记、修改和查询现场安装的设备；',
        '在楼层图纸或室内地图上标注设备位置；',
        '拍摄并上传设备及安装位置的照片。',
      ),
      clause('因网络、设备或系统维护等原因，服务可能暂时中断，我们会尽快恢复。'),
    ],
  },
  {
    heading: '账号登录与使用',
    clauses: [
      clause('您的账号由所属运营中心开通，仅限您本人使用，不得转让或出借。'),
      clause('请妥善保管账号和密码。发现账号被他人使用时，请立即通知所属运营中心。'),
    ],
  },
  {
    heading: '双方的权利与义务',
    clauses: [
      clause('您应当如实登记设备信息，并对登记内容的真实性负责。'),
      clause(
        '您在使用本软件时不得：',
        '登记虚假的设备、位置或照片；',
        '干扰本软件及后台服务的正常运行；',
        '将客户现场的信息用于安装登记以外的用途。',
      ),
      clause('我们按照本协议提供服务，并有权审核、驳回不符合要求的登记。'),
    ],
  },
  {
    heading: '用户隐私',
    clauses: [clause(`我们重视您的个人信息。收集和使用规则见《隐私政策》：${operator.privacyUrl}`)],
  },
  {
    heading: '知识产权',
    clauses: [
      clause(`本软件及其中的文字、图形、界面和程序的知识产权归${operator.name}或相关权利人所有。`),
      clause('未经书面许可，不得复制、修改、传播或反向工程本软件。'),
    ],
  },
  {
    heading: '特别声明',
    clauses: [
      clause('本软件不能代替消防报警。发现火情时，请立即拨打119。'),
      clause(
        '因不可抗力、第三方网络故障或您操作不当造成的损失，我们在法律允许的范围内不承担责任。',
      ),
    ],
  },
  {
    heading: '法律适用与争议解决',
    clauses: [
      clause('本协议适用中华人民共和国法律。'),
      clause(
        `因本协议产生的争议，双方应先协商；协商不成的，提交${operator.name}所在地人民法院解决。`,
      ),
    ],
  },
  {
    heading: '附则',
    clauses: [
      clause('本协议任何条款无效，不影响其他条款的效力。'),
      clause(`如对本协议有疑问，请发送邮件至客服邮箱：${operator.mailbox}`),
    ],
  },
];

/**
 * These clauses name the data collected, the permissions asked for and where a remembered password
 * is kept. A change to any of these in the app needs a matching change here.
 */
export const privacy: Section[] = [
  {
    heading: '我们收集哪些信息',
    clauses: [
      clause(
        '为提供服务，我们收集：',
        '账号信息：用户名、所属运营中心；',
        '登记信息：您登记的设备、位置和照片；',
        '设备信息和操作日志：用于排查故障和保障账号安全。',
      ),
      clause('使用扫码、拍照和相册功能时，我们会申请相应权限。您可以拒绝，其他功能不受影响。'),
    ],
  },
  {
    heading: '我们如何存储信息',
    clauses: [
      clause('信息存储在中华人民共和国境内，保存期限为提供服务所必需的时间。'),
      clause('记住的密码只保存在您手机的受保护存储中。'),
    ],
  },
  {
    heading: '我们如何保护信息',
    clauses: [
      clause('我们采用访问控制等安全措施，防止信息被未经授权地访问、修改或丢失。'),
      clause('发生信息安全事件时，我们会按照法律法规的要求及时告知您。'),
    ],
  },
  {
    heading: '我们如何使用信息',
    clauses: [
      clause('信息用于登录验证、设备登记与审核、故障排查和客户服务。'),
      clause('用于其他目的时，我们会事先征得您的同意。'),
    ],
  },
  {
    heading: '信息的共享与披露',
    clauses: [
      clause('登记信息会提供给您所属的运营中心和设备所在单位。'),
      clause('除法律法规要求或征得您同意外，我们不向其他方提供您的个人信息。'),
    ],
  },
  {
    heading: '政策的更新',
    clauses: [clause('我们更新本政策时，会在本软件内公布更新后的内容。')],
  },
  {
    heading: '如何联系我们',
    clauses: [clause(`服务热线：${operator.hotline}`), clause(`通讯地址：${operator.address}`)],
  },
];
