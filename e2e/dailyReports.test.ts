import {expect, it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

const asked = () =>
  phone
    .asked('/daily_report/list')
    .map(({body}) => body as {type: number; reportDate?: string; readStatus?: number});

it('shows a leader how far his team has come, day by day, and leads him down to its people', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'DailyReportList'});
  for (const text of ['商业化-中国销售', '全部层级', '75%', '45', '15']) await phone.see(text);

  await phone.text('未完成人数').click();
  await phone.see('陈晨');
  await phone.text('取消').click();

  await phone.button('展开日历').click();
  expect(await phone.button('2024-05-16').isDisabled()).toBe(true);
  await phone.pressBack();
  const knob = await phone.button('展开日历').boundingBox();
  await phone.drag({x: 195, y: (knob?.y ?? 0) + 12}, {y: 90});
  await phone.button('2024-05-13').click();
  await expect
    .poll(
      () =>
        asked()
          .filter(({type}) => type === 3)
          .at(-1)?.reportDate,
    )
    .toBe('2024-05-13');

  await phone.page.getByRole('switch').click();
  const unread = () => asked().filter(({readStatus}) => readStatus === 2);
  await expect
    .poll(() =>
      unread()
        .map(({type}) => type)
        .toSorted(),
    )
    .toEqual([3, 4]);
  expect(unread().map(({reportDate}) => reportDate)).toEqual(['2024-05-13', '2024-05-13']);
  await phone.see('暂无日报');
  await phone.page.getByRole('switch').click();

  await phone.text('已完成 1/2').click();
  await phone.seePage('林青的直属下级');
  await phone.see('前天 5月13日');
  await phone.see('王芳');
  await phone.pressBack();

  await phone.text('搜索日报').click();
  await phone.page.getByPlaceholder('搜索员工 | 客户 | 商机 | 内容').fill('王芳');
  await phone.page.keyboard.press('Enter');
  await phone.see('中国销售-行业一部-美妆组');
});

it('takes a reader through a report: read in the lists, too, liked, and answered with a mention', async () => {
  await phone.start(1000021);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'DailyReportList'});
  await phone.see('未读');
  await phone.text('王芳').click();
  await phone.see('昨天 5月14日');
  const report = phone.page.frameLocator('iframe').last();
  await report.getByText('客户已确认会场资源。').waitFor();
  await report.getByText('618大促攻坚').click();
  await expect.poll(() => phone.asked('/project/detail').length).toBe(1);
  await phone.pressBack();
  await phone.button('点赞').click();
  await phone.see('1人点赞');

  await phone.text('输入@，一起讨论吧 ~').click();
  const field = phone.page.getByPlaceholder('输入@，一起讨论吧 ~');
  await expect.poll(() => field.evaluate(element => element === document.activeElement)).toBe(true);
  await phone.page.keyboard.type('看一下@陈');
  await phone.text('陈晨').click();
  await phone.page.keyboard.type('谢谢');
  expect(await field.inputValue()).toBe('看一下 @陈晨(1000012) 谢谢');
  await phone.button('发送').click();
  await phone.see('今天 15:35');
  expect(phone.asked('/comment/add/')).toMatchObject([{body: {reply_to: 0, mention_list: [1000012]}}]);

  await phone.pressBack();
  await phone.see('搜索日报');
  await expect
    .poll(() => phone.page.getByText('未读', {exact: true}).filter({visible: true}).count())
    .toBe(1);

  await makeChoices(phone, [
    {
      choose: ['日报消息', 'scroll:没有更多了'],
      asks: {'/my_notify_list/': {end_time_cursor: '1715598360000_4100221', notify_type: [1, 2, 3]}},
    },
  ]);
});
