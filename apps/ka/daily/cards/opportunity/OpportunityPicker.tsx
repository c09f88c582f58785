/*
 * Lets the user search the opportunities page by page and pick one. `PagedSearchSheet` supplies
 * the keyword and page, which are renamed here to what the list operation expects.
 */
import {call} from '@library/shared/http';
import type {OpportunityRow} from '@library/shared/opportunities';
import {planningAPI} from '../../../app/api';
import {PagedSearchSheet} from '../../pickers/PagedSearchSheet';
import type {OpportunityCardData} from './opportunityCard';
import {OpportunityPickItem} from './OpportunityPickItem';

type OpportunityPickerProps = {
  drawerVisible: boolean;
  drawerData?: {readonly initialSearchText?: string};
  onCancel: () => void;
  /**
   * Gets data in the card's form, not the list's row: `OpportunityPickItem` converts it before
   * calling.
   */
  onConfirm: (card: OpportunityCardData) => void;
};

/**
 * Takes away the row's own bottom margin and side padding inside the sheet.
 */
const flat = {marginBottom: 0, paddingHorizontal: 0};
/**
 * Sorts by the time of the last change.
 */
const latestFirst = {order: 1, orderByField: 'modifyTime'};

/** Finds one of the writer's opportunities. */
export const OpportunityPicker = ({
  drawerVisible,
  drawerData,
  onCancel,
  onConfirm,
}: OpportunityPickerProps) => (
  <PagedSearchSheet<OpportunityRow>
    visible={drawerVisible}
    title="关联商机"
    placeholder="搜索商机"
    initialSearchText={drawerData?.initialSearchText}
    fetchRows={({keyword: nameLike, page: pageNumber, limit: pageSize}) =>
      call(planningAPI.getOpportunityList, {filter: {nameLike}, pageNumber, pageSize, orderBy: latestFirst})
    }
    keyOf={({opportunityPk}) => opportunityPk}
    renderRow={(row, keyword) => (
      <OpportunityPickItem data={row} containerStyle={flat} highlightText={keyword} onPress={onConfirm} />
    )}
    onCancel={onCancel}
  />
);
