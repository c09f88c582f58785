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
import {useFoundTable} from './useFoundTable';

/** What a card tells its page: the department or salesperson, and its filters as they are. */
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
  /** Above the list: 明细列表, unless told. */
  listTitle?: string;
  /** Explains the list. */
  tip?: string;
  /** From a link come texts, and anything. With a period among the filters the page lets choose it; so with 自运营. */
  readFilters: (params: Given<FiltersOf<Asked>>) => NoInfer<FiltersOf<Asked>>;
  /** The page begins with the first. */
  dimensions: (hasDepartment: boolean) => readonly Option<NoInfer<Asked['dimension']>>[];
  /** They are a switch above the list, unless told: buttons there, or tabs below 自运营. */
  dimensionLook?: 'buttons' | 'tabs';
  /** What else can be chosen. */
  renderFilters?: (props: {
    filters: NoInfer<FiltersOf<Asked>>;
    change: (changes: Partial<FiltersOf<Asked>>) => void;
    place: {cardName: string; cardCode: string};
  }) => ReactNode;
  /** 自运营 is among that. */
  rendersSelfOp?: boolean;
  /** The back end finds names. */
  hasSearch?: boolean;
  hasRefresh?: boolean;
};

/**
 * A page that breaks a card's figures down, by one dimension at a time. It begins as its card was left, and leaves that
 * as it is.
 */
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
    const {request, search, table} = useFoundTable(definition, question, hasSearch);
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
