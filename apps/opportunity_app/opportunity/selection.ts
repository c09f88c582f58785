import {type EnumMap, getEnumLabel} from '../enums';
import type {OpportunityRow, OpportunitySelection} from './model';

/** The opportunity of a row, as pickers return it. */
export const selectionOf = (
  {opportunityPk, opportunityName, stage}: OpportunityRow,
  {stage: stages}: EnumMap,
): OpportunitySelection => ({
  opportunity_id: opportunityPk,
  opportunity_name: opportunityName,
  opportunity_stage_id: stage,
  opportunity_stage_name: getEnumLabel(stages, stage),
});
