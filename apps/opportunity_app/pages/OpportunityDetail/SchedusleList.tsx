import {usePageNavigation} from '@library/core/navigation';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {ScrollView, useWindowDimensions} from 'react-native';
import {Table} from 'vantel';
import {opportunityApis} from '../../api';
import {Card} from '../../components';
import {moneyWithComma} from '@library/shared/format';
import {showFailure} from '../../look/showFailure';
import type {OpportunityDetailRecord, ScheduleRow} from '../../opportunity/model';
import {schedulePeriod} from '../../opportunity/schedulePeriod';
import {AllRoutes} from '../../routeNames';
import {SectionTitle} from './SectionTitle';
import {ShowAll} from './ShowAll';
import type {SetOpportunityInfo} from './useOpportunityInfo';

const cell = {numberOfLines: 2, ellipsizeMode: 'tail', style: {paddingHorizontal: 4}} as const;
/** The padding of page and card on both sides of the table. */
const PAGE_PADDING = 2 * 16;
const OTHER_COLUMNS = 56 + 82 + 56;
const DIGIT = 6.7;
/** The padding of the drawer. With the 4 of a cell it makes 12. */
const DRAWER_PADDING = 8;

/** Wide enough to keep every amount on one line. */
const amountWidth = (list: readonly ScheduleRow[]) =>
  Math.max(70, ...list.map(({money}) => Math.ceil(moneyWithComma(money).length * DIGIT) + 8));

/** The column of the name gets the width that the others leave. */
const columnsIn = (width: number, list: readonly ScheduleRow[]) =>
  [
    {key: 'cartId', title: '排期ID', width: 56},
    {key: 'cartName', title: '排期名称', width: Math.max(64, width - OTHER_COLUMNS - amountWidth(list))},
    {
      key: 'money',
      title: '金额',
      width: amountWidth(list),
      render: (money: ScheduleRow['money']) => moneyWithComma(money),
    },
    {
      key: 'startTime',
      title: '投放周期',
      width: 82,
      // With an iPhone's wider digits the "~" has a line of its own.
      numberOfLines: 3,
      render: (_: unknown, schedule: ScheduleRow) => schedulePeriod(schedule)?.replace('~ ', '~\n') ?? '-',
    },
    {key: 'statusName', title: '排期状态', width: 56},
  ].map(column => ({...cell, ...column}));

const SHOWN = 4;

export type SchedusleListProps = {
  list: readonly ScheduleRow[];
  basicInfo: OpportunityDetailRecord;
  setOpportunityInfo: SetOpportunityInfo;
};

/** The schedules that were ordered for an opportunity. */
export function SchedusleList({list, basicInfo, setOpportunityInfo}: SchedusleListProps) {
  const [isOpen, setOpen] = useState(false);
  const shown = list.slice(0, SHOWN);
  const {width} = useWindowDimensions();
  const {navigateNext} = usePageNavigation<'opportunity_app'>();
  const {opportunityPk, customerId, customerName, companyId} = basicInfo;

  async function handleSubmit() {
    try {
      const [oppBaseInfo, scheduleList] = await Promise.all([
        opportunityApis.getOpportunityDetail({opportunityPk}),
        opportunityApis.getScheduleListByOpportunityId({opportunityPk}),
      ]);
      setOpportunityInfo({scheduleList, ...(oppBaseInfo && {oppBaseInfo})});
    } catch (error) {
      showFailure(error);
    }
  }
  const add = () => {
    setOpen(false);
    navigateNext({
      routeName: AllRoutes.ScheduleAssociation,
      params: {
        opportunityPk,
        customerId,
        customerName,
        companyId,
        from: AllRoutes.OpportunityDetail,
        handleSubmit,
      },
    });
  };
  return (
    <Card
      title={<SectionTitle title="下单信息" action="添加排期" onPress={add} />}
      bodyStyle={{paddingHorizontal: 4}}
    >
      <Table sticky rowKey="cartId" columns={columnsIn(width - PAGE_PADDING, shown)} data={shown} />
      {list.length > SHOWN && (
        <ShowAll text={`全部${list.length}个下单信息项目`} onPress={() => setOpen(true)} />
      )}
      <BottomSheet
        visible={isOpen}
        height={window => window * 0.87}
        title="下单信息"
        confirmText="添加排期"
        onConfirm={add}
        onClose={() => setOpen(false)}
      >
        <ScrollView contentContainerStyle={{paddingHorizontal: DRAWER_PADDING}}>
          <Table sticky rowKey="cartId" columns={columnsIn(width - 2 * DRAWER_PADDING, list)} data={list} />
        </ScrollView>
      </BottomSheet>
    </Card>
  );
}
