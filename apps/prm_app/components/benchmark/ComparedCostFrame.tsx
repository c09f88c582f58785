/*
 * Wraps a cost card so that its content only has to draw. CostCardFrame supplies the filters, the
 * scope and a way to change them; from these the code builds a query and a view with the head and
 * the switch props, and passes both to the children function. A choice in the head or a switch
 * goes back through `change`, so the filters remain the one source of the view.
 */
import type {ReactNode} from 'react';
import {type DateDimension, type PeriodQuery, readPeriod} from '../../api';
import type {Place} from '../../events';
import {CostCardFrame, type CostCardFrameProps} from '../card/CostCardFrame';
import {TrendHead} from '../card/TrendHead';
import type {SupportedPerspective} from '../widgets/PerspectiveSwitch';
import type {BenchmarkSwitchesProps} from './BenchmarkSwitches';

type Filters = {
  dateDimension: DateDimension;
  perspective: SupportedPerspective;
  highLevelComparison: boolean;
  sameLevelComparison: boolean;
};

/**
 * Stored values may be of any type, so only exact matches count: a stored text 'true' gives false,
 * and an unknown perspective gives the chart.
 */
const readFilters = (stored: Partial<Record<keyof Filters, unknown>>): Filters => ({
  ...readPeriod(stored),
  perspective: stored.perspective === 'table' ? 'table' : 'chart',
  highLevelComparison: stored.highLevelComparison === true,
  sameLevelComparison: stored.sameLevelComparison === true,
});

export type CostView = {
  isTable: boolean;
  /** Switches between curves and table, and stands above them. */
  head: ReactNode;
  /** The departments with which the curves are compared. */
  compared: BenchmarkSwitchesProps;
};

export type ComparedCostFrameProps = Pick<
  CostCardFrameProps<{dateDimension: DateDimension}, string>,
  'departmentList' | 'storageKey' | 'tips' | 'renderDetail'
> & {
  /**
   * Required, as its name and code also become those of the frame.
   */
  place: Required<Place>;
  children: (query: PeriodQuery, view: CostView) => ReactNode;
};

/** The frame of a card with the costs of a period: as curves beside those of other departments, or as a table. */
export const ComparedCostFrame = ({place, children, ...frame}: ComparedCostFrameProps) => (
  <CostCardFrame {...frame} name={place.cardName} code={place.cardCode} readFilters={readFilters}>
    {({dateDimension, perspective, highLevelComparison, sameLevelComparison}, scope, change) =>
      children(
        {...scope, dateDimension},
        {
          isTable: perspective === 'table',
          head: (
            <TrendHead value={perspective} onChange={chosen => change({perspective: chosen})} place={place} />
          ),
          compared: {
            departmentList: frame.departmentList,
            levels: {highLevel: highLevelComparison, sameLevel: sameLevelComparison},
            // A switch sends one level, and the defaults fill in the other: with sameLevel on,
            // {highLevel: true} stores both as true. An explicit false is kept, since defaults
            // replace only undefined.
            onLevels: ({highLevel = highLevelComparison, sameLevel = sameLevelComparison}) =>
              change({highLevelComparison: highLevel, sameLevelComparison: sameLevel}),
            place,
          },
        },
      )
    }
  </CostCardFrame>
);
