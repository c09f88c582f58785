import {movePoint, plainText} from '@library/shared/format';
import {colors} from 'vantel';
import {Card, Descriptions, ExpandText} from '../../components';
import {useCommonContext} from '../../context';
import {getEnumLabel} from '../../enums';
import type {OpportunityDetailRecord} from '../../opportunity/model';

const inTenThousands = (yuan?: number) => (yuan ? `${plainText(movePoint(yuan, -4))}万元` : '--');

const Reason = ({children}: {children?: string}) => (
  <ExpandText isLineBreak lines={4} text={children || '--'} textStyle={{color: colors.grey_11}} />
);

/** The customer's budgets with two other car media, and the reasons if they are higher than this one. */
export function CompetitiveBudget({basicInfo}: {basicInfo: OpportunityDetailRecord}) {
  const {oppoCdcBudgetType, oppoCdcBudgetReasonType} = useCommonContext().enumMap;
  const kinds = (codes?: readonly string[]) => (
    <ExpandText
      text={(Array.isArray(codes) && getEnumLabel(oppoCdcBudgetReasonType, codes).join('、')) || '--'}
    />
  );
  return (
    <Card title="竞媒预算">
      <Descriptions
        rows={[
          {label: '之家预算', value: inTenThousands(basicInfo.carHomeBudget)},
          {label: '易车预算', value: inTenThousands(basicInfo.yiCheBudget)},
          {
            label: '客户预算三车选择',
            value: getEnumLabel(oppoCdcBudgetType, basicInfo.carCustomerBudgetType),
          },
          {label: '不及之家原因分类', value: kinds(basicInfo.lessThanCarHomeReasonType)},
          {label: '不及之家具体原因', value: <Reason>{basicInfo.lessThanCarHomeReason}</Reason>},
          {label: '不及易车原因分类', value: kinds(basicInfo.lessThanYiCheReasonType)},
          {label: '不及易车具体原因', value: <Reason>{basicInfo.lessThanYiCheReason}</Reason>},
        ]}
      />
    </Card>
  );
}
