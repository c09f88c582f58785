import {useStoredValues} from '@library/shared/data';
import type {ReactNode} from 'react';
import {type DateDimension, type PeriodQuery, readPeriod} from '../../api';
import type {Place} from '../../events';
import {CostCardFrame, type CostCardFrameProps} from '../card/CostCardFrame';
import {TrendHead} from '../card/TrendHead';
import type {SupportedPerspective} from '../widgets/PerspectiveSwitch';
import type {BenchmarkSwitchesProps} from './BenchmarkSwitches';

type Stored = {
  perspective: SupportedPerspective;
  highLevelComparison: boolean;
  sameLevelComparison: boolean;
};

const defaults: Stored = {perspective: 'chart', highLevelComparison: false, sameLevelComparison: false};

export type CostView = {
  isTable: boolean;
  /** Lets choose between curves and table; stands above them. */
  head: ReactNode;
  /** With whom the curves are compared. */
  compared: BenchmarkSwitchesProps;
};

export type ComparedCostFrameProps = Pick<
  CostCardFrameProps<{dateDimension: DateDimension}, string>,
  'departmentList' | 'storageKey' | 'tips' | 'renderDetail'
> & {
  place: Required<Place>;
  children: (query: PeriodQuery, view: CostView) => ReactNode;
};

/** The frame of a card with the costs of a period: as curves, beside those of other departments, or as a table. */
export function ComparedCostFrame({place, children, ...frame}: ComparedCostFrameProps) {
  // The period is kept in the same record.
  const {values, change} = useStoredValues(frame.storageKey, defaults);
  return (
    <CostCardFrame {...frame} name={place.cardName} code={place.cardCode} readFilters={readPeriod}>
      {(filters, scope) => {
        if (!values) return null;
        const {perspective, highLevelComparison: highLevel, sameLevelComparison: sameLevel} = values;
        const isTable = perspective === 'table';
        return children(
          {...scope, ...filters},
          {
            isTable,
            head: (
              <TrendHead
                value={isTable ? 'table' : 'chart'}
                onChange={chosen => void change({perspective: chosen})}
                place={place}
              />
            ),
            compared: {
              departmentList: frame.departmentList,
              levels: {highLevel, sameLevel},
              onLevels: changes =>
                void change({
                  ...(changes.highLevel !== undefined && {highLevelComparison: changes.highLevel}),
                  ...(changes.sameLevel !== undefined && {sameLevelComparison: changes.sameLevel}),
                }),
              place,
            },
          },
        );
      }}
    </CostCardFrame>
  );
}
