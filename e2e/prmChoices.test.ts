/*
 * Goes through the cards of a home page and the detail pages behind them, and compares what is
 * pressed with the requests, texts and charts that follow. The choices are data: an entry names
 * what to press and may add a card or page, the parameters a service is asked with, the texts to
 * find, and the presses that lead back. Entries run in order on one phone, so whatever an entry
 * doesn't undo is where the next one begins. The cards are visited group by group for one team,
 * the pages from a given department downwards.
 */
import {it} from 'vitest';
import {type Choice, makeChoices, testChoices} from './choices';
import {takePhone} from './phone';

/** For a busy machine: the tests make many choices. */
const LONG = 480_000;

/**
 * Both tests drive this one phone, and the first leaves it with another team and then 孙悦 chosen.
 * Neither test may lean on where the other stopped, so each calls start for itself. The first test
 * looks for its cards right after the start, without opening a page by name, and it is the home
 * page with cards that homeCards asks for.
 */
const phone = takePhone({homeCards: true});

/**
 * The parameters expected while 华南渠道组 is chosen, spread into most entries of the first list. The
 * id belongs to the three names pressed in the first entry, so a change of one needs a change of
 * the other. Parameters are written as strings in asks, even a switch that is off, which is
 * expected as 'false'. The entries after the change of team at the end must not use this object:
 * 华东渠道组 has the id 130111, and for 孙悦 an id goes out as chooseSalesId instead.
 */
const team = {deptId: '130112'};
/**
 * Moves on to another group of cards. The prefix first: takes the first of several matches, which
 * matters because a name such as 任务 is also part of card titles like 任务进度. There is no undo, so
 * the group stays open until the next call, and a card has to be listed after the call for its own
 * group. The list begins without such a call, in the group that is called 消耗 when the last entries
 * return to it.
 */
const group = (name: string): Choice => ({choose: [`first:${name}`]});

// A text in reads runs the cells of a table together, so 4+100.00%28+60.00%3 stands for 4, up 100%
// by 2, then 8, up 60% by 3. Long texts are given in pieces, which may overlap. In draws, spaces
// part names from values, and a name without a value is followed by an empty one, so the double
// and trailing spaces around 华东渠道组 have to stay. LONG is handed to the test as its limit in
// milliseconds: eight minutes for the whole list, not for one entry.
it(
  "asks for what is chosen on the channel's cards, for the chosen team",
  async () => {
    // The expected figures hold only for this person, the served data and a fixed day. The
    // progress of the quarter shows how they hang together: 48.35% is 44 of 91 days, and 3,946.32万
    // of a task of 7,500万 makes 52.6176%, shown as 52.61%, so it is cut off and not rounded. The
    // lead of 4.26% is the difference between the two. For 签单, which has no task entered, a dash
    // is expected as progress, not 0%.
    await phone.start(1000002);
    // The notice is acknowledged before the first entry, which presses 渠道业务部 on the home page
    // itself. No separate wait is needed, because a click in Playwright waits until the button is
    // there and can be pressed.
    await phone.button('我知道了').click();
    // Entries name what is on the screen at that moment, so undo needs the new label: once 近7天 is
    // chosen, the filter is called 时间筛选：近7天 and no longer 时间筛选：本月. Without undo the state is
    // handed on. 向上对标 and 同级对标 are both switched on, the next entry presses 向上对标 again and expects
    // highLevel 'false' with sameLevel still 'true', and the one after that leaves 华南渠道组 alone in
    // the chart. Entries that begin with 取消 first close what the entry before them opened.
    await makeChoices(phone, [
      {choose: ['渠道业务部', '渠道一部', '华南渠道组', '确定']},
      {
        card: '业绩消耗总览',
        choose: ['查看详细指标', '时间筛选：本月', '近7天'],
        undo: ['时间筛选：近7天', '本月', '收起详细指标'],
        asks: {'/product/category/performance': {...team, dateDimension: 'LAST_7_DAYS'}},
        reads: [
          '业绩消耗总览近7天详情总消耗709.92万昨日消耗104.4万昨日环比+25.00%产品类型广告类型AD425.95万',
          'Merrin141.98万近7天环比-0.88%昨日消耗20.88万昨日环比+27.55%',
        ],
      },
      {
        card: '业绩消耗总览',
        choose: ['向上对标', '同级对标'],
        asks: {'/product/performance/comparison': {...team, highLevel: 'true', sameLevel: 'true'}},
        draws: '华南渠道组 104.4万 渠道一部  华东渠道组 ',
      },
      {
        card: '业绩消耗总览',
        choose: ['向上对标'],
        asks: {'/product/performance/comparison': {...team, highLevel: 'false', sameLevel: 'true'}},
      },
      {card: '业绩消耗总览', choose: ['同级对标'], draws: '华南渠道组 104.4万'},
      {
        card: '业绩消耗总览',
        choose: ['表格'],
        undo: ['图表'],
        reads: [
          '波动趋势累计消耗/环比昨日消耗/环比日均消耗/环比大盘日均环比与大盘差值',
          '1,440.72万+23.21%104.4万+25.00%102.91万+12.01%+13.63%-1.63%',
        ],
      },
      {
        card: '部门趋势',
        choose: ['时间筛选：本月', '近30天', '表格'],
        asks: {'/department/performance': {}},
        undo: ['时间筛选：近30天', '本月', '图表'],
        reads: [
          '部门趋势近30天波动趋势部门累计消耗/环比昨日消耗/环比日均消耗/环比大盘日均环比与大盘差值',
          '华南渠道组2,777.04万+10.83%104.4万+25.00%92.57万+10.83%+11.66%-0.84%',
        ],
      },
      {
        card: '部门趋势',
        choose: ['向上对标'],
        asks: {'/department/performance/comparison': {...team, highLevel: 'true'}},
        draws: '华南渠道组 104.4万 渠道一部 ',
      },
      {
        card: '行业趋势',
        choose: ['时间筛选：本月', '近30天'],
        undo: ['时间筛选：近30天', '本月'],
        asks: {'/industry/performance/table': {...team, dateDimension: 'LAST_30_DAYS'}},
        reads: [
          '行业趋势近30天一级行业视角5波动趋势向上对标同级对标收起行业消耗环比其他356.44万+10.83%美妆353.78万',
        ],
        draws: '其他 13.4万 美妆 13.3万 食品 13.2万 汽车 13.1万 餐饮 13万',
      },
      {
        card: '行业趋势',
        choose: ['表格'],
        undo: ['图表'],
        reads: [
          '行业累计消耗/环比昨日消耗/环比日均消耗/环比大盘日均环比与大盘差值其他184.92万',
          '其他184.92万+23.21%13.4万+25.00%13.21万+12.01%+13.63%-1.63%美妆183.54万',
        ],
      },
      {
        card: '代理/客户趋势',
        choose: ['客户', '昨日环比'],
        undo: ['代理'],
        asks: {'/performance/customer': {...team, sortBy: 'YES_PERFORMANCE_COST_RATE', sortType: 'ASCEND'}},
        reads: [
          '广告代理客户客户名称昨日消耗昨日环比本月环比列占比1渠道客户13413.4万+25.00%+23.21%12.83%2渠道客户133',
        ],
      },
      {
        card: '代理/客户趋势',
        choose: ['全部行业', '美妆', '确定'],
        asks: {'/performance/agent': {...team, firstIndustryId: '1901'}},
        undo: ['美妆', '全部行业', '确定'],
      },
      {
        card: '代理/客户趋势',
        choose: ['启航代理08的客户'],
        asks: {'/performance/customer': {...team, firstAgentCompanyId: '6008'}},
      },
      {
        choose: ['取消', '启航代理07的客户'],
        asks: {'/performance/customer': {...team, firstAgentCompanyId: '6007'}},
        reads: [
          '取消启航代理07客户名称昨日消耗昨日环比本月环比列占比1渠道客户13213.2万+25.00%+23.21%50.19%2渠道客户131',
        ],
      },
      {choose: ['取消']},
      {
        card: '业务渗透比例',
        choose: ['近30天'],
        asks: {'/directDept/performance': team},
        undo: ['近7天'],
        reads: ['Merrin贡献消耗值555.41万消耗渗透率20.00%本地贡献消耗值277.7万消耗渗透率10.00%渗透趋势'],
        draws: 'AD 60% Merrin 20% 本地 10%',
      },
      {
        card: '自运营消耗',
        choose: ['近90天', 'Merrin'],
        undo: ['近7天', 'AD非游'],
        asks: {'/performance/own': {...team, dateDimension: 'LAST_90_DAYS', bizLine: 'ESHOP'}},
        draws:
          '自运营业绩消耗 0元 收量业绩消耗 8.35万 走量业绩消耗 12.53万 自运营消耗占比 0% 收量消耗占比 40%',
      },
      {
        card: '投放2.0',
        choose: ['时间筛选：本月', '近30天'],
        undo: ['时间筛选：近30天', '本月'],
        asks: {'/advertising2/performance': {...team, dateDimension: 'LAST_30_DAYS'}},
        draws: '2.0自运营消耗 31.32万 2.0自运营消耗渗透 30%',
      },
      {
        card: '竞价原生广告',
        choose: ['非自运营', '线索'],
        undo: ['first:全部', '全部'],
        asks: {'/performance/origin/ad': {...team, selfOp: '2', taskType: '2'}},
        reads: [
          '竞价原生广告本月详情全部自运营非自运营全部下载线索引流总消耗86.44万昨日消耗6.26万昨日环比+25.00%',
        ],
        draws: '原生消耗 6.26万 原生消耗渗透 6%',
      },

      group('任务'),
      {
        card: '单记任务进度',
        choose: ['本季度'],
        asks: {'/performance-single/trend': {...team, dateDimension: 'THIS_QUARTER'}},
        undo: ['本月'],
        reads: [
          '单记任务进度本月本季度累计消耗3,946.32万任务值7,500万年同比+22.72%环比+7.38%业绩进度:52.61%时间进度:48.35%',
        ],
        draws: '单记消耗 104.4万 单记消耗年同比 42.85%',
      },
      {
        card: '任务进度',
        choose: ['本季度'],
        asks: {'/performance/task': team},
        undo: ['本月'],
        reads: [
          '任务进度本月本季度详情累计消耗2,367.79万任务值4,500万同比+22.72%环比+7.38%业绩进度:52.61%时间进度:48.35%业绩进度快于时间进度4.26%',
        ],
      },
      {
        card: '签单/消耗进度',
        choose: ['本季度'],
        asks: {'/tavrin/performance': team},
        undo: ['本月'],
        reads: [
          '签单/消耗进度本月本季度详情签单473.56万任务值-环比+7.38%业绩进度:-时间进度:48.35%业绩任务未录入',
          '消耗394.63万任务值750万环比+7.38%业绩进度:52.61%时间进度:48.35%业绩进度快于时间进度4.26%',
        ],
      },
      {
        card: '框架认领',
        choose: ['效果框', '签框金额'],
        undo: ['签框金额', '签框金额', '品牌框'],
        asks: {'/frame/amount': {...team, category: 'effect', sortBy: 'signFrameAmount', sortType: 'ASCEND'}},
        reads: [
          '框架认领数据截至昨日品牌框效果框签框金额4.39亿累框进度36.86%认领完成率+46.08%框架明细',
          '政策名称签框金额累框进度认领完成率框架是否完成框架是否超时间进度合计4.39亿36.86%+46.08%否-2024上半年',
          '2024上半年框架政策1.46亿55.50%+69.37%否否2024年度框架政策2.93亿27.60%+34.49%否否',
        ],
      },
      {
        card: '框架认领',
        choose: ['2024上半年框架政策的认领'],
        asks: {'/frame/amount/claim': {...team, category: 'brand', policyName: '2024上半年框架政策'}},
      },
      {
        choose: ['取消', '2024年度框架政策的认领'],
        asks: {'/frame/amount/claim': {...team, category: 'brand', policyName: '2024年度框架政策'}},
        reads: [
          '取消2024年度框架政策全屏认领对象认领比例认领金额认领任务是否完成认领任务是否超时间进度',
          '认领对象YTD消耗总金额认领对象完成率认领对象品牌消耗认领对象效果消耗认领对象Corrib消耗启航代理05',
          '启航代理0526.76%1.12亿否否2,820.3万+25.18%676.87万1,974.21万169.22万启航代理066.79%2,843.82万是是',
        ],
      },
      {choose: ['取消']},

      group('服务'),
      {card: '风控违规', choose: [], draws: '数量 2'},
      {
        card: '风控违规',
        choose: ['时间筛选：本月', '近30天', '审核通过率', '游戏行业'],
        undo: ['全部行业', '封停趋势', '时间筛选：近30天', '本月'],
        asks: {'/approval/rate': {...team, dateDimension: 'LAST_30_DAYS', gameIndustry: 'AD'}},
        draws: '账户审核 92.5% 计划审核 90.5%',
      },
      {card: '自助客户趋势', choose: [], reads: ['活跃率100.00%环比0.00%'], draws: '华南渠道组 100%'},
      {
        card: '自助客户趋势',
        choose: ['Merrin消耗'],
        undo: ['活跃率'],
        asks: {'/smb/eshop-cost/trend': team},
        reads: ['自助客户趋势本月活跃率Merrin消耗Merrin消耗288.14万环比+23.21%'],
        draws: '华南渠道组 20.88万',
      },
      {card: '客诉工单', choose: [], draws: '工单量 2'},
      {
        card: '客诉工单',
        choose: ['时间筛选：本月', '近30天', '完结率'],
        undo: ['工单量', '时间筛选：近30天', '本月'],
        asks: {'/ticket-finish-rate': {...team, dateDimension: 'LAST_30_DAYS'}},
        draws: '完结率 50%',
      },
      {
        card: '团队总分',
        choose: ['总学分'],
        reads: [
          '总学分68分必修分55分选修分8分分享分5分学习情况',
          '个人名称总学分必修完成率必修分选修分分享分未完成必修课次马凯3325.00%25803董佳4725.00%2512103潘佳6650.00%501602',
        ],
      },

      group('业务线'),
      {
        card: '搜索',
        choose: ['时间筛选：本月', '近30天', '非自运营', '表格'],
        undo: ['图表', '全部', '时间筛选：近30天', '本月'],
        asks: {'/search/performance/table': {...team, dateDimension: 'LAST_30_DAYS', selfOp: '2'}},
        reads: [
          '搜索近30天详情全部自运营非自运营搜索总览搜索分析波动趋势累计消耗/环比昨日消耗/环比日均消耗/环比大盘日均环比与大盘差值',
          '555.41万+10.83%20.88万+25.00%18.51万+10.83%+10.99%-0.16%',
        ],
      },
      {
        card: '搜索',
        choose: ['搜索分析'],
        undo: ['搜索总览'],
        draws: 'AD搜索 12.53万 Merrin搜索 8.35万 搜索2.0渗透率 25%',
      },
      {
        card: '引流电商',
        choose: ['平台占比', '展开详细指标', '非自运营'],
        undo: ['全部', '行业趋势'],
        asks: {'/drainage-e-commerce/platform': {...team, selfOp: '2'}},
        reads: ['平台消耗消耗占比总计144.07万山海商城64.83万+45.00%青禾优选50.43万+35.00%'],
      },
      {
        card: 'Merrin分体裁',
        choose: ['时间筛选：近7天', '近30天', '非自运营'],
        undo: ['全部', '时间筛选：近30天', '近7天'],
        asks: {'/eshop/performance': {...team, dateDimension: 'LAST_30_DAYS', selfOp: '2'}},
        draws: '直播直推 10.44万 直播引流 6.26万 短视频 3.13万 商品卡 1.04万',
      },
      {card: '商品卡', choose: [], draws: '商品卡消耗 7,840元 客户数量 6'},
      {
        card: '商品卡',
        choose: ['时间筛选：本月', '近30天', '非自运营', '搜索'],
        undo: ['通投', '全部', '时间筛选：近30天', '本月'],
        asks: {
          '/goods/performance-v2': {
            ...team,
            dateDimension: 'LAST_30_DAYS',
            selfOp: '2',
            campaignType: 'SEARCH',
          },
        },
        draws: '商品卡消耗 2,600元 商品卡客户渗透率 25%',
      },
      {
        card: '品牌产品消耗',
        choose: ['时间筛选：本月', '近30天'],
        asks: {'/brand/product/cost': team},
        undo: ['时间筛选：近30天', '本月'],
        reads: ['品牌产品消耗近30天详情总消耗666.49万消耗环比+10.83%'],
        draws:
          '闭环开屏 1.19万 Sembric 2.39万 搜索品专 3.58万 直播加热 4.77万 商品预热 5.97万 人群种草 7.16万',
      },
      {
        card: '品牌业绩',
        choose: ['时间筛选：本月', '昨天'],
        undo: ['时间筛选：昨天', '本月'],
        asks: {'/brand/performance': {...team, dateDimension: 'YESTERDAY'}},
        draws: '品牌消耗 25.06万',
      },

      group('MCN'),
      {
        card: 'MCN经营情况',
        choose: ['Jintra粉丝数', '星岸机构10的达人'],
        asks: {'/mcn/manage/detail': {mcnName: '星岸机构10', dateDimension: 'LAST_7_DAYS'}},
        reads: ['取消星岸机构10达人名称Jintra粉丝数星岸达人10-001600星岸达人10-002400'],
      },
      {
        choose: ['取消', '星岸机构09的达人'],
        asks: {'/mcn/manage/detail': {mcnName: '星岸机构09'}},
      },
      {choose: ['取消']},
      {
        card: 'MCN经营情况',
        choose: ['近7天', '近30天', '确定'],
        asks: {'/mcn/manage': {...team, dateDimension: 'LAST_30_DAYS'}},
        undo: ['近30天', '近7天', '确定'],
        reads: ['机构名称达人数变现达人数Jintra粉丝数星岸机构011045000星岸机构022081万'],
      },
      {
        card: 'MCNCorrib下单',
        choose: [],
        reads: ['未来7天结算29.23万客户数量8'],
        draws: '应收金额 4.18万 客户数量 8',
      },
      {
        card: 'MCNCorrib下单',
        choose: ['下单详情', '近30天'],
        asks: {'/mcn/order/income': {...team, dateDimension: 'LAST_30_DAYS'}},
        reads: ['短视频订单116.64万直播订单49.99万'],
        draws: '短视频订单 4.38万 直播订单 1.88万',
      },
      {
        card: 'MCNCorribGMV收入',
        choose: ['MCN结算实收', '近7天', '近30天', '确定'],
        asks: {'/mcn/order/receive': {...team, dateDimension: 'LAST_30_DAYS'}},
        reads: [
          '结算金额详情111.08万30日环比+10.83%年同比+26.66%30日环比差值10.86万年同比差值23.39万波动趋势',
        ],
        draws: '结算GMV 4.18万',
      },
      {card: 'MCN广告消耗部门趋势', choose: [], draws: '华南渠道组 5.22万'},
      {
        card: 'MCN广告消耗部门趋势',
        choose: ['表格'],
        reads: ['部门累计消耗/环比昨日消耗/环比华南渠道组35.5万-2.86%5.22万+25.00%'],
      },
      {card: 'MCN广告消耗', choose: [], draws: '活跃客户数 8 消耗 5.22万'},
      {
        card: 'MCN广告消耗',
        choose: ['表格'],
        reads: [
          '累计消耗35.5万活跃客户数8波动趋势累计消耗/环比昨日消耗/环比日均消耗/环比',
          '活跃客户数/arpu35.5万-2.86%5.22万+25.00%5.07万-2.86%84.44万',
        ],
      },

      group('服务商'),
      {card: '服务商订单分析', choose: [], draws: '结算 4.18万 下单 6.26万'},
      {
        card: '服务商订单分析',
        choose: ['表格'],
        reads: [
          '总结算28.4万环比-2.86%同比+38.77%活跃代理数4环比0.00%活跃客户数5环比+25.00%',
          '总下单42.6万环比+2.25%同比+46.07%活跃代理数4环比+100.00%活跃客户数8环比+60.00%',
          '指标累计消耗/环比累计消耗指标差值累计同比累计同比差值昨日消耗/环比昨日消耗指标差值',
          '活跃代理数/环比活跃代理数指标差值活跃客户数/环比活跃客户数指标差值结算28.4万',
          '结算28.4万-2.86%-8,352元+38.77%7.93万4.18万+25.00%8,352元40.00%05+25.00%1',
          '下单42.6万+2.25%9,396元+46.07%13.44万6.26万+31.57%1.5万4+100.00%28+60.00%3',
        ],
      },
      {card: '服务商订单部门趋势', choose: ['下单'], draws: '华南渠道组 6.26万'},
      {card: '服务商订单部门趋势', choose: ['结算'], draws: '华南渠道组 4.18万'},
      {
        card: '服务商订单部门趋势',
        choose: ['下单', '表格'],
        reads: [
          '部门累计下单金额/环比累计下单指标差值累计同比累计同比差值',
          '活跃代理数/环比活跃代理数指标差值活跃客户数/环比活跃客户数指标差值华南渠道组42.6万',
          '华南渠道组42.6万+2.25%9,396元+46.07%13.44万4+100.00%28+60.00%3',
        ],
      },

      // Another team: all that was chosen on the cards stays.
      {choose: ['first:华南渠道组', '华东渠道组', '确定']},
      group('消耗'),
      {
        card: '代理/客户趋势',
        choose: ['客户'],
        asks: {'/performance/customer': {deptId: '130111', dateDimension: 'THIS_MONTH'}},
      },
      {choose: ['first:华东渠道组', '孙悦', '确定']},
      {
        card: '代理/客户趋势',
        choose: ['代理'],
        asks: {'/performance/agent': {chooseSalesId: '1000051', dateDimension: 'THIS_MONTH'}},
      },
    ]);
  },
  LONG,
);

/**
 * The department handed to the detail pages, which are opened by name here and so get none from a
 * card. Its label must match the pressed texts, as below and other entries find the chooser by
 * 渠道一部. The value is a number, but requests are expected to carry it as the string '130101', as
 * for the list under 启航代理08. Its parts include 华东渠道组 and 华南渠道组, in keeping with hasChild, and
 * below goes down to the second of them, with the id 130112.
 */
const dept = {value: 130101, label: '渠道一部', hasChild: true, isEmployee: false, level: 1};
/**
 * For pages that begin with their own defaults, such as 业绩消耗明细 with 本月. Pages that take over a
 * filter spell out an object of their own with the same dept. What is passed there comes back as
 * text: selfOp 2 and taskType 1 are read as 非自运营 and 下载, and LAST_7_DAYS as 近7天, while the
 * requests carry the numbers as strings. With activeTab 2 the search page begins with the columns
 * of 搜索分析, without that tab being pressed.
 */
const params = {dept};
/** Chooses a part of the card's department. */
const below = (path: string): Choice => ({
  choose: ['渠道一部', '华南渠道组', '确定'],
  asks: {[path]: {deptId: '130112'}},
});

// An entry with page opens that page, and the ones after it without page go on there, so the two
// kinds can't be reordered freely. Going back to 渠道一部 takes one press more than leaving it, and is
// needed before 部门 is expected to show 华东渠道组, which is no part of 华南渠道组. A name typed for
// customers must not narrow the departments: after 渠道客户13 is filled in, both parts are still
// expected. As below undoes nothing, the last entry still works on 华南渠道组 and 近30天.
testChoices(
  phone,
  'asks for what is chosen on the pages behind the cards',
  async () => {
    // The same person as for the cards, but none of the choices made there may show here. The
    // department comes from params alone, and the filters come from params or from the defaults of
    // the page.
    await phone.start(1000002);
    // Here the notice is only waited for and not pressed. Its button shows that the start has come
    // far enough for a page to be opened, and the first entry names a page instead of pressing
    // something on the home page that lies under the notice.
    await phone.button('我知道了').waitFor();
  },
  [
    {
      page: 'prm_app/ProductCostDetail',
      params,
      choose: ['集团', '华南星河数字营销与品牌整合代理服务集团股份有限公司明细'],
      asks: {
        '/product/performance/detail': {
          groupCode: '华南星河数字营销与品牌整合代理服务集团股份有限公司',
          type: '4',
        },
      },
    },
    {
      choose: ['取消', '客户', '渠道客户134明细'],
      asks: {'/product/performance/detail': {advCompanyId: '5434', type: '4'}},
    },
    {
      choose: ['取消', '代理'],
      reads: [
        '业绩消耗明细渠道一部本月部门销售集团代理客户明细名称业绩消耗昨日差值昨日环比本月环比启航代理01',
        '启航代理08368.46万5.34万+25.00%+23.21%启航代理07362.94万',
      ],
    },
    {
      choose: ['启航代理08明细'],
      asks: {'/product/performance/detail': {deptId: '130101', agentCompanyId: '6008', type: '5'}},
      reads: [
        '取消启航代理08名称业绩消耗昨日差值昨日环比本月环比渠道客户134184.92万2.68万+25.00%+23.21%渠道客户133',
      ],
    },
    {
      choose: ['取消', '时间筛选：本月', '近7天'],
      asks: {'/product/performance/detail': {dateDimension: 'LAST_7_DAYS', type: '4'}},
      reads: ['昨日环比7日环比启航代理01'],
    },
    {
      choose: ['渠道一部', '华南渠道组', '确定'],
      asks: {'/product/performance/detail': {deptId: '130112', dateDimension: 'LAST_7_DAYS', type: '4'}},
      undo: ['华南渠道组', '渠道一部', '渠道一部', '确定'],
    },
    {
      choose: ['销售', '部门'],
      asks: {'/product/performance/detail': {type: '1'}},
      shows: ['华东渠道组'],
    },
    {
      page: 'prm_app/AdCostDetail',
      params: {dept, dateDimension: 'LAST_7_DAYS'},
      choose: ['fill:请输入名称=启航代理0', '2.0消耗'],
      asks: {
        '/advertising2/performance/detail': {
          dateDimension: 'LAST_7_DAYS',
          dimension: '6',
          searchName: '启航代理0',
          sortBy: 'selfOpCost',
          sortType: 'ASCEND',
        },
      },
      reads: ['投放2.0明细渠道一部近7天明细代理客户名称2.0消耗2.0消耗渗透启航代理0249.57万+30.00%启航代理03'],
    },
    {
      // What lies below a row is neither searched nor sorted.
      choose: ['启航代理08明细'],
      asks: {'/advertising2/performance/detail': {dimension: '3', agentCustomerName: '启航代理08'}},
      reads: ['取消启航代理08名称2.0消耗2.0消耗渗透渠道客户13427.34万+30.00%渠道客户133'],
    },
    {
      page: 'prm_app/CorribGmvDetail',
      params,
      choose: ['客户', '渠道客户134明细'],
      asks: {'/corrib/gmv/detail': {advCompanyId: '5434', dimension: '6'}},
      reads: ['取消渠道客户134名称实时GMV环比昨日此时启航代理088,040元+20.00%'],
    },
    {
      choose: ['取消', '渠道客户132明细'],
      asks: {'/corrib/gmv/detail': {advCompanyId: '5432', dimension: '6'}},
      shows: ['启航代理07'],
    },
    {
      page: 'prm_app/MCNRealtimeIncomeDetail',
      params,
      choose: ['客户', 'fill:请输入名称=渠道客户13', '部门'],
      reads: [
        '明细部门销售客户mcn&pgc野生达人名称实时收入GMV昨日环比昨日差值华东渠道组19.2万',
        '华东渠道组19.2万+20.00%3.2万华南渠道组2.51万+20.00%4,176元',
      ],
    },
    below('/mcn/order/realtime/detail'),
    {
      page: 'prm_app/TodayPerformanceDetail',
      params,
      choose: ['集团', '华南星河数字营销与品牌整合代理服务集团股份有限公司明细'],
      asks: {
        '/today/performance/detail': {
          agentGroupCode: '华南星河数字营销与品牌整合代理服务集团股份有限公司',
          dimension: '6',
        },
      },
      reads: ['股份有限公司名称实时消耗环比昨日此时启航代理0816.02万+20.00%启航代理07'],
    },
    {
      page: 'prm_app/AdvertisingCostDetail',
      params: {dept, dateDimension: 'LAST_7_DAYS', selfOp: 2, taskType: 1},
      choose: ['客户'],
      reads: [
        '竞价原生广告详情渠道一部近7天明细代理客户非自运营下载名称原生消耗原生消耗渗透原生软广消耗原生软广消耗渗透',
        '渠道客户1349.11万+10.00%2.28万+2.50%渠道客户133',
      ],
    },
    {
      choose: ['自运营筛选：非自运营', '全部', '广告类型筛选：下载', '线索'],
      asks: {'/performance/origin/detail': {selfOp: '0', taskType: '2', dateDimension: 'LAST_7_DAYS'}},
      undo: ['广告类型筛选：线索', '下载', '自运营筛选：全部', '非自运营'],
    },
    {
      choose: ['渠道客户134明细'],
      asks: {'/performance/origin/detail': {customerName: '渠道客户134', dimension: '6', taskType: '1'}},
      reads: ['取消渠道客户134名称原生消耗原生消耗渗透原生软广消耗原生软广消耗渗透启航代理08'],
    },
    {
      page: 'prm_app/PerformanceProgressDetail',
      params,
      choose: ['时间筛选：本月', '本季度'],
      asks: {'/performance/task/detail': {dateDimension: 'THIS_QUARTER'}},
      reads: [
        '任务进度明细渠道一部本季度明细部门名称时间进度48.35%当前业绩环比华东渠道组43.83%1.81亿+7.38%',
        '华南渠道组52.61%2,367.79万+7.38%',
      ],
      undo: ['时间筛选：本季度', '本月'],
    },
    below('/performance/task/detail'),
    {
      page: 'prm_app/TavrinProgressDetail',
      params,
      choose: ['时间筛选：本月', '本季度', '消耗'],
      asks: {'/tavrin/performance/detail': {taskCategory: '消耗'}},
      reads: [
        '渠道一部本季度明细签单消耗部门名称时间进度48.35%当前业绩华东渠道组43.83%3,024.38万华南渠道组52.61%394.63万',
      ],
      undo: ['签单', '时间筛选：本季度', '本月'],
    },
    {
      page: 'prm_app/SmbCommunicationDetail',
      params,
      choose: ['优化师'],
      asks: {'/self-customer-connection/detail': {}},
      reads: ['明细列表代理商公司优化师优化师拨打客户接通客户发送短信获得授权孙悦20016010040冯佳1008050'],
      undo: ['代理商公司'],
    },
    {
      page: 'prm_app/SearchCostDetail',
      params: {dept, dateDimension: 'LAST_7_DAYS', selfOp: 0, activeTab: 2},
      choose: ['销售'],
      asks: {'/search/analyse/detail': {dateDimension: 'LAST_7_DAYS'}},
      reads: [
        '搜索明细渠道一部近7天部门销售集团代理客户明细列表全部自运营非自运营搜索总览搜索分析名称AD搜索消耗/环比',
        'AD搜索昨日消耗/环比Merrin搜索消耗/环比Merrin搜索昨日消耗/环比搜索2.0渗透率孙悦',
        '徐凯21.79万-2.86%3.2万+25.00%14.52万-2.86%2.14万+25.00%+25.00%黄凯',
      ],
      undo: ['部门'],
    },
    {
      page: 'prm_app/EShopDetail',
      params,
      choose: ['客户'],
      reads: [
        'Merrin分体裁明细渠道一部本月明细列表全部自运营非自运营代理客户客户名称',
        '直播直推消耗直播引流消耗短视频消耗商品卡（含图文）消耗渠道客户13418.49万11.1万5.55万1.85万渠道客户133',
      ],
    },
    {
      page: 'prm_app/GoodsCostDetail',
      params: {dept, campaignType: 'SEARCH'},
      choose: ['非自运营', '客户'],
      asks: {'/goods/performance/detail': {campaignType: 'SEARCH', selfOp: '2', dimension: 'CUSTOMER'}},
      reads: ['明细列表全部自运营非自运营代理客户客户名称商品卡消耗渠道客户1321.82万渠道客户1281.77万'],
    },
    {
      page: 'prm_app/BrandProductCostDetail',
      params,
      choose: ['客户'],
      reads: [
        '名称总消耗闭环开屏Sembric搜索品专直播加热商品预热人群种草渠道客户134',
        '渠道客户13444.38万2.11万4.23万6.34万8.45万10.57万12.68万渠道客户133',
      ],
    },
    {
      page: 'prm_app/MCNOrderCostDetail',
      params,
      choose: [],
      reads: [
        'MCNCorrib下单详情渠道一部未来结算下单详情明细任务类型部门客户任务类型未来7天结算客户数量短视频订单177.28万134',
        '直播订单75.98万134',
      ],
    },
    {
      choose: ['下单详情', '客户', 'fill:请输入客户名称=渠道客户13', '部门'],
      reads: ['部门已下单应收下单未结算华东渠道组662.48万220.83万华南渠道组86.44万28.81万'],
    },
    {
      choose: ['时间筛选：本月', '近30天'],
      asks: {'/mcn/order/income/detail': {dateDimension: 'LAST_30_DAYS'}},
      undo: ['时间筛选：近30天', '本月'],
    },
    below('/mcn/order/income/detail'),
    {
      page: 'prm_app/MCNReceiveOrderCostDetail',
      params,
      choose: ['近7天', '近30天', '确定'],
      asks: {'/mcn/order/receive/detail': {dateDimension: 'LAST_30_DAYS'}},
    },
    below('/mcn/order/receive/detail'),
    {
      choose: ['客户', '渠道客户133明细'],
      asks: {'/mcn/order/receive/detail': {customerDetail: '渠道客户133', dateDimension: 'LAST_30_DAYS'}},
      reads: [
        '取消渠道客户133机构名称结算金额累计30日环比累计30日环比差值同比（年）同比差值星岸机构01',
        '星岸机构018.49万+10.83%8,299.2元+26.66%1.79万星岸机构02',
      ],
    },
  ],
);
