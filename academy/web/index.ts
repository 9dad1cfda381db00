/*
 * Builds the pages of the web host and registers them by address. Most are made once, when the
 * module loads, and the same value is served each time; only the cancelling page and the mini
 * program's data are made per request. Pages that need the app send it JSON text through `post`,
 * which their scripts don't define and so expect from the surrounding page.
 */
import type { Area } from '../shared/academy';
import { article, html } from '../shared/html';
import { escapeText } from '../shared/pictures/svg';

/**
 * Each section is a heading followed by any number of paragraphs.
 */
const userAgreement = article('用户协议', '更新日期：2026年3月1日', [
  [
    '一、协议的范围',
    '欢迎使用青禾岚舟。本协议是您与青禾岚舟学社之间，就注册、登录和使用本应用各项学习服务所订立的约定。',
    '您勾选同意或实际使用本应用，即表示已经阅读、理解并接受本协议的全部内容。',
  ],
  [
    '二、账号',
    '您可以使用手机号或微信登录。请妥善保管账号与验证码，不要转借、出租或出售账号。',
    '如发现他人未经许可使用您的账号，请及时与我们联系。您也可以随时在“设置 - 账户安全”中申请注销账号。',
  ],
  [
    '三、学习内容',
    '课程、讲义、题库和问答内容仅供学习与交流，不能代替执业医师的诊断和治疗。身体不适时，请及时前往正规医疗机构就诊。',
    '课程内容的著作权归学社或相应的权利人所有，未经许可请勿录制、转载或用于商业用途。',
  ],
  [
    '四、社区公约',
    '请友善交流，不发布违法违规、虚假夸大、侵犯他人隐私或与学习无关的广告信息。',
    '对于违反公约的内容，我们会视情况采取提醒、隐藏、删除或限制发言等措施。',
  ],
  ['五、付费与退款', '付费项目的价格、有效期和权益以购买页面的说明为准。如对订单有疑问，请联系学习顾问处理。'],
  ['六、协议的变更', '我们可能根据服务的变化更新本协议，并在应用内提示。更新后继续使用，即视为接受新的协议。'],
]);

const privacyPolicy = article('隐私协议', '更新日期：2026年3月1日', [
  [
    '一、我们收集的信息',
    '登录时：手机号，或经您授权的微信昵称与头像。',
    '学习时：课程进度、测试结果、提问与评论，用于保存您的学习记录并生成学习报告。',
    '设备信息：设备型号、系统版本和应用版本，用于保障播放与推送服务的稳定。',
  ],
  [
    '二、我们使用的权限',
    '相册：仅在您更换头像、发布图片或保存海报时使用。',
    '通知：用于提醒课程更新与回复，您可以随时在系统设置中关闭。',
  ],
  [
    '三、信息的保存与保护',
    '您的信息保存在中华人民共和国境内，保存期限以实现服务目的所必需的时间为准。我们采用加密传输与访问控制等措施保护信息安全。',
  ],
  [
    '四、信息的共享',
    '除法律规定或经您单独同意外，我们不会向第三方出售或提供您的个人信息。支付、登录与推送由相应的服务商处理，且仅限于完成该项服务。',
  ],
  [
    '五、您的权利',
    '您可以在“我的 - 个人信息”中查看和更正资料，在“设置 - 账户安全”中注销账号。注销后，我们会删除或匿名化处理您的个人信息。',
  ],
  ['六、联系我们', '对隐私保护有任何疑问，请通过“设置 - 意见反馈”告诉我们，我们会在十五个工作日内答复。'],
]);

const dataSource = article('数据来源与内容说明', '青禾岚舟学社', [
  [
    '内容来源',
    '本应用的课程与问答由学社教研团队整理，参考《黄帝内经》《伤寒论》《神农本草经》等典籍以及公开出版的中医教材。',
  ],
  ['使用提示', '内容仅供学习参考，不作为医疗诊断依据。药材与方剂请在执业医师指导下使用。'],
]);

/**
 * Index 0 is falsy, so the first choice alone starts out checked. The script stops the browser's
 * own submit, which would load the page anew, and puts the thanks in place of the form. It relies
 * on a `main` element, which this markup doesn't contain itself.
 */
const feedback = html(
  '意见反馈',
  `<form><h1>意见反馈</h1><p class="quiet">您的每一条建议，都会有人认真阅读。</p>
  <div class="chips">${['课程播放', '学习记录', '问答服务', '功能建议', '其他']
    .map((name, index) => `<label><input type="radio" name="type" ${index ? '' : 'checked'}>${name}</label>`)
    .join('')}</div>
  <textarea rows="6" placeholder="请描述您遇到的问题或建议" required></textarea>
  <input type="text" placeholder="联系方式（选填）"><button>提交</button></form>`,
  `document.forms[0].onsubmit = event => {
    event.preventDefault();
    document.querySelector('main').innerHTML = '<section><h1>感谢您的反馈</h1><p>我们会尽快处理，并在消息中心告诉您结果。</p></section>';
  };`,
);

/**
 * The picture's address is relative and fits because `contactus` lies directly under the web
 * host's root. Registered below `static/`, the page would look for `static/static/images`.
 */
const contact = html(
  '关于我们',
  `<section><img src="static/images/gourd-about.jpg" alt=""><h1>青禾岚舟学社</h1>
  <p>我们陪伴成年人系统地学习中医：从阴阳五行到理法方药，由浅入深，循序渐进。</p></section>
  <section><h2>联系方式</h2><p>官方电话：400-800-1234</p><p>服务时间：每天 9:00 - 21:00</p></section>`,
);

/** Cancelling an account: the page leads, the app wipes the phone and opens the next step. */
const cancelAccount = (step: string, phone: string) => {
  // Shared by both steps: the app receives text, so each message is turned into JSON first.
  const tell = 'const tell = message => post(JSON.stringify(message));';
  // Any non-empty `step` counts as the second one. Nothing is cancelled here; the button only
  // sends `gologout` to the app.
  if (step) {
    return html(
      '注销账号',
      '<section><h1>注销申请已提交</h1><p>您的账号将在七天后注销。在此期间重新登录，即可撤回申请。</p><button>返回首页</button></section>',
      `${tell} document.querySelector('button').onclick = () => tell({ type: 'gologout' });`,
    );
  }
  // The first three characters stay and the next four or five become five stars, so 12345678901 is
  // shown as 123*****901. With an empty phone the paragraph is left out. The number also goes into
  // the script, in full: JSON makes it a valid string, and writing each `<` as an escape keeps a
  // closing script tag inside it from ending the script early. The script takes the first `button`
  // and the first `input`, so new ones must come after them.
  return html(
    '注销账号',
    `<section><h1>注销账号</h1>${phone && `<p>当前账号：${escapeText(phone.replace(/^(.{3}).{4,5}/, '$1*****'))}</p>`}
    <p>注销后，以下内容将无法恢复：</p><ul><li>学习记录、测试成绩与学习报告</li><li>小禾穗、青禾币与代金券</li><li>已购课程与学习班资格</li><li>发布的动态、提问与评论</li></ul></section>
    <section><label><input type="checkbox"> 我已了解并同意注销账号</label><button disabled>申请注销</button></section>`,
    `${tell}
    const button = document.querySelector('button');
    document.querySelector('input').onchange = event => { button.disabled = !event.target.checked; };
    button.onclick = () => tell({ type: 'xlogout', phone: ${JSON.stringify(phone).replace(/</g, '\\u003c')}, step: 2 });`,
  );
};

/**
 * Addresses here begin with `/web/`, because this page also appears for addresses of any depth,
 * where relative ones would lead elsewhere.
 */
const essay = html(
  '青禾早读',
  `<article><h1>顺应四时，从一杯茶开始</h1><small>青禾岚舟学社</small><img src="/web/static/images/teapot-read.jpg" alt="">
  <p>《黄帝内经》说：“春夏养阳，秋冬养阴。”顺应四时，并不需要复杂的方法，日常的一杯茶、一次散步，都是开始。</p>
  <h2>春天</h2><p>天气转暖，宜舒展。晨起散步，饮一杯淡淡的花茶，让身体随着草木一起醒来。</p>
  <h2>秋天</h2><p>燥气渐起，宜润养。百合、银耳、雪梨，简单炖煮，温温地喝下一碗。</p>
  <p class="quiet">注：内容仅供学习参考，不作为医疗诊断依据。<a href="/web/static/datamem.html">数据来源说明</a></p></article>`,
);

/** Everything that a page can ask of the app. */
const demo = html(
  '页面功能',
  `<section><h1>页面功能</h1><p class="quiet">网页可以请应用做这些事。</p>${[
    [
      '分享本页',
      {
        type: 'share',
        arg: {
          shareTitle: '顺应四时，从一杯茶开始',
          shareDesc: '青禾早读',
          sharePic: '/web/static/images/teapot-read.jpg',
          shareLink: 'static/essay.html',
        },
      },
    ],
    ['返回首页', { type: 'gohome' }],
    ['联系客服', { type: 'callup', phone: '4008001234' }],
    ['邀请好友', { type: 'InvitePost' }],
  ]
    .map(([label, message]) => `<p><button data-message="${escapeText(JSON.stringify(message))}">${label}</button></p>`)
    .join('')}<p><a href="/web/essay">阅读文章</a></p></section>`,
  `for (const button of document.querySelectorAll('button')) button.onclick = () => {
    const message = JSON.parse(button.dataset.message);
    if (message.arg) message.arg.sharePic = new URL(message.arg.sharePic, location).href;
    post(JSON.stringify(message));
  };`,
);

/** What a service makes of an office document. */
const lecture = article('课堂讲义', '青禾岚舟学社', [
  ['本讲要点', '先抓主症，再辨寒热虚实，最后定治法。三步走稳，方子自然有了方向。'],
  ['课后练习', '记录自己一周的睡眠、饮食和情绪，试着用学过的方法说明它们之间的联系。'],
]);

/**
 * Sent as it stands, with `code` as a field of the body and not as the HTTP status.
 */
const miniProgram = {
  code: 200,
  userName: 'gh_sample_academy',
  miniProgramType: 0,
  path: 'pages/index/index',
  path2: 'pages/course/claim',
  path3: 'pages/service/consultant',
  path4: 'pages/plan/index',
};

/** The web host's own pages. An address without a page shows the essay. */
export const web: Area = academy => {
  // The link to `/web/essay` on the demo page depends on this entry, as no page is registered
  // under that name.
  academy.page('', essay);
  // This address and the next show the same lecture, whichever document was asked for.
  academy.page('xdoc', lecture);
  academy.page('office', lecture);
  academy.page('static/demo.html', demo);
  academy.page('static/user.html', userAgreement);
  academy.page('static/privacy.html', privacyPolicy);
  academy.page('static/datamem.html', dataSource);
  // A function, since the page depends on the `step` and `phone` of the request.
  academy.page('static/logout.html', ({ text }) => cancelAccount(text('step'), text('phone')));
  // The body of a `Response` can be read only once, so each request needs a new one.
  academy.page('static/wx.json', () => Response.json(miniProgram));
  academy.page('feedback', feedback);
  academy.page('contactus', contact);
};
