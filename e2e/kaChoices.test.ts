import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

it("asks a leader's pages for what he has chosen on them", async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'ka/CheckInList',
      choose: ['选择日期：今天 5月15日', '2024-05-14', '确认'],
      asks: {
        '/team_record/query/': {date: '2024-05-14'},
        '/team_record/sign_in_count/': {date: '2024-05-14'},
      },
    },
    {
      choose: ['部门选择：全部', '中国销售', '行业一部', '确定'],
      asks: {'/team_record/query/': {date: '2024-05-14', dept_id: 120301}},
    },
  ]);
});
