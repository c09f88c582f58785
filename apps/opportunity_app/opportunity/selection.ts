import {type EnumMap, getEnumLabel} from '../enums';
import type {OpportunityRow, OpportunitySelection} from './model';

/** What a picker hands over of a row. */
export const selectionOf = (
  {opportunityPk, opportunityName, stage}: OpportunityRow,
  {stage: stages}: EnumMap,
): OpportunitySelection => ({
  opportunity_id: opportunityPk,
  opportunity_name: opportunityName,
  opportunity_stage_id: stage,
  opportunity_stage_name: getEnumLabel(stages, stage),
});
