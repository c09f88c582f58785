import type {SystemEnumItem} from '@library/shared/enums';
import {listOf} from '@library/shared/http';

export type StrategyOption = {value: number | string; label: string; children?: StrategyOption[]};

const DEEPEST = 3;

/** Converts an enumeration for the kit's pickers, which have a column for each of three levels. */
export const transformEnum = (
  nodes: readonly SystemEnumItem[] | null | undefined,
  depth = 1,
): StrategyOption[] =>
  listOf<SystemEnumItem>(nodes).map(({code, desc, children}) => ({
    value: code,
    label: desc,
    ...(children && depth < DEEPEST && {children: transformEnum(children, depth + 1)}),
  }));
