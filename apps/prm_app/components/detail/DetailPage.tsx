import {useRouteParams} from '@library/core/navigation';
import type {Option} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import type {CostFilters, Scope} from '../../api';
import {PeriodPicker, SelfOpSwitch} from '../card/CostFilters';
import {TabBar} from '../card/TabBar';
import {type ChannelDeptNode, formatDeptRequestParams} from '../home/departments';
import {ButtonGroup} from '../widgets/ButtonGroup';
import {DetailPanel} from './DetailPanel';
import type {DetailTableDefinition} from './DetailTable';
import {ScopePage, usePageScope} from './ScopePage';
import {useDetailTable} from './useDetailTable';

/** The parameters that a card gives its page: the department or salesperson, and the card's filters. */
export type DetailParams<Filters = object> = {dept?: ChannelDeptNode | undefined} & Partial<Filters>;

type Question = Scope & {dimension: number | string};
type FiltersOf<Asked> = Omit<Asked, keyof Question>;
type Given<Filters> = Partial<Record<keyof Filters, unknown>>;

export type DetailDefinition<Asked extends Question, Answer, Row> = DetailTableDefinition<
  Asked,
  Answer,
  Row
> & {
  title: string;
  code: string;
  /** The title of the list; 明细列表 by default. */
  listTitle?: string;
  /** Explains the list. */
  tip?: string;
  /**
   * Makes filters of the page's parameters, which may have any value if a link has opened it. If the filters include a
   * period or 自运营, the page has a choice for it.
   */
  readFilters: (params: Given<FiltersOf<Asked>>) => NoInfer<FiltersOf<Asked>>;
  /** The dimensions to choose from. The page begins with the first. */
  dimensions: (hasDepartment: boolean) => readonly Option<NoInfer<Asked['dimension']>>[];
  /** How the dimensions can be chosen: a switch above the list by default, buttons there, or tabs below 自运营. */
  dimensionLook?: 'buttons' | 'tabs';
  /** Draws further filters. */
  renderFilters?: (props: {
    filters: NoInfer<FiltersOf<Asked>>;
    change: (changes: Partial<FiltersOf<Asked>>) => void;
    place: {cardName: string; cardCode: string};
  }) => ReactNode;
  /** Whether `renderFilters` includes 自运营. */
  rendersSelfOp?: boolean;
  /** Whether the back end can search for names. */
  hasSearch?: boolean;
  hasRefresh?: boolean;
};

/** A page that breaks a card's figures down, by one dimension at a time. It begins with the card's filters. */
export function detailPage<Asked extends Question, Answer, Row extends object>(
  definition: DetailDefinition<Asked, Answer, Row>,
) {
  const {title, code, listTitle = '明细列表', tip, readFilters, dimensionLook, renderFilters} = definition;
  const {rendersSelfOp = false, hasSearch = false, hasRefresh = false} = definition;
  const place = {cardName: title, cardCode: code};

  return function DetailPage() {
    const {dept, ...params} = useRouteParams() as {dept?: unknown};
    const scope = usePageScope(dept);
    const [filters, setFilters] = useState(() => readFilters(params as Given<FiltersOf<Asked>>));
    const [dimensions] = useState(() => definition.dimensions(scope.roots.length > 0));
    const [dimension, setDimension] = useState(dimensions[0]?.value ?? '');
    const change = (changes: object) => setFilters(old => ({...old, ...changes}));
    const {dateDimension, selfOp} = filters as Partial<CostFilters>;

    const question = {...formatDeptRequestParams(scope.path), ...filters, dimension} as Asked;
    const {request, search, table} = useDetailTable(definition, question, hasSearch);
    return (
      <ScopePage
        page={place}
        scope={scope}
        filter={
          dateDimension && (
            <PeriodPicker
              isPlain
              value={dateDimension}
              onChange={chosen => change({dateDimension: chosen})}
              place={place}
            />
          )
        }
        onRefresh={hasRefresh ? request.reload : undefined}
        time={request.time}
        buttons={
          dimensionLook === 'buttons' && (
            <ButtonGroup options={dimensions} value={dimension} onChange={setDimension} />
          )
        }
      >
        <DetailPanel
          title={listTitle}
          tip={tip}
          choices={
            <>
              {dimensionLook === undefined && (
                <ModeSwitch data={dimensions} value={dimension} onChange={setDimension} />
              )}
              {selfOp !== undefined && !rendersSelfOp && (
                <SelfOpSwitch value={selfOp} onChange={chosen => change({selfOp: chosen})} place={place} />
              )}
              {dimensionLook === 'tabs' && (
                <TabBar data={dimensions} value={dimension} onChange={setDimension} place={place} />
              )}
              {renderFilters?.({filters, change, place})}
              {search}
            </>
          }
        >
          {table}
        </DetailPanel>
      </ScopePage>
    );
  };
}
