/*
 * Lists one customer's tasks in a bottom dialog, each with at most one button: enrol, take the
 * enrolment back, or share. The drawer holds the customer on show and a flag for changes, while
 * the inner list loads the tasks and builds the buttons. A press on the enrolment button goes
 * through `useEnrolment`; its `onDone` comes back up and sets the flag. The table is refreshed
 * only on closing, so several changes in one visit cost one refresh.
 */
import {useRequest} from '@library/shared/data';
import {call, failureText, listOf} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../../components/BottomDialog';
import {LandscapeToast} from '../../../../components/landscape';
import {projectApi} from '../../../../projects/api';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, ISSUE_CHANNEL} from '../../../../projects/constants';
import {OperationType, projectDetailEvents} from '../../../../projects/events';
import {
  getCustomerListRowKey,
  getEntityNameField,
  type ProjectCustomerRow,
} from '../../../../projects/model/customerRow';
import {useProjectDetail} from '../../../../projects/model/ProjectDetailContext';
import type {ProjectIssue} from '../../../../projects/record';
import type {RowKey} from '../table/useSelectColumn';
import {canEnrol} from './enrolment';
import {useEnrolment} from './useEnrolment';

type CustomerIssueDrawerProps = {
  /** The customer whose tasks are shown; the drawer is open as long as there is one. */
  actionRow: ProjectCustomerRow | undefined;
  landSpaceScreen: boolean;
  refreshTable: () => void;
  onIncentiveShare: (row: ProjectCustomerRow) => void;
  onClose: () => void;
};

/** The tasks of a project that one customer can take part in. */
export function CustomerIssueDrawer({
  actionRow,
  landSpaceScreen,
  refreshTable,
  onIncentiveShare,
  onClose,
}: CustomerIssueDrawerProps) {
  // The granularity decides which field of the row holds the name and which holds the id, so both
  // are looked up rather than fixed.
  const {customerItemType} = useProjectDetail().searchFilter;
  const nameField = getEntityNameField(customerItemType);
  // The customer stays on the screen while the drawer closes.
  const [shown, setShown] = useState(actionRow);
  // Setting state while rendering makes React render again at once with the new row. The
  // comparison ends that loop, and an undefined `actionRow` is skipped, so the former customer
  // stays in `shown`.
  if (actionRow && actionRow !== shown) setShown(actionRow);

  // A ref and not state, since nothing on the screen depends on it; it is only read on closing.
  const hasChanged = useRef(false);
  const close = () => {
    // The flag is reset after the refresh, so the next customer opened starts with no change
    // noted.
    if (hasChanged.current) refreshTable();
    hasChanged.current = false;
    onClose();
  };
  // `visible` follows `actionRow`, but the content follows `shown`. The key is the customer's id:
  // another customer mounts a new list, so the enrolment state kept there can't pass from one
  // customer to the next.
  return (
    <BottomDialog
      visible={!!actionRow}
      title={nameField && shown?.[nameField]}
      landscape={landSpaceScreen}
      height={340}
      onClose={close}
    >
      {shown && (
        <RowIssues
          key={String(shown[getCustomerListRowKey(customerItemType)])}
          row={shown}
          landSpaceScreen={landSpaceScreen}
          onChanged={() => {
            hasChanged.current = true;
          }}
          onShare={() => {
            // Closing first runs a refresh that is still due. `shown` isn't cleared by it, so the
            // row is still there to be shared.
            close();
            onIncentiveShare(shown);
          }}
        />
      )}
    </BottomDialog>
  );
}

type RowIssuesProps = {
  row: ProjectCustomerRow;
  landSpaceScreen: boolean;
  onChanged: () => void;
  onShare: () => void;
};

const noIssues: readonly ProjectIssue[] = [];

function RowIssues({row, landSpaceScreen, onChanged, onShare}: RowIssuesProps) {
  const looks = useTheme(issueLooks);
  const {detailInfo, searchFilter, enrollIssue} = useProjectDetail();
  const {customerItemType} = searchFilter;
  const projectId = detailInfo.id;
  // The cast is checked only by the compiler: the row must hold a key in the field of this
  // granularity.
  const entityId = row[getCustomerListRowKey(customerItemType)] as RowKey;
  // The three values sent are also the trigger. A value added to the request belongs in both
  // places.
  const {data, state} = useRequest<readonly ProjectIssue[]>({
    request: async () =>
      listOf<ProjectIssue>(
        await call(projectApi.getIssueListBaseEntity, {projectId, customerItemType, entityId}),
      ),
    defaultData: noIssues,
    trigger: [projectId, customerItemType, entityId],
    onError: failure => LandscapeToast.error(failureText(failure), landSpaceScreen),
  });

  // The back end needs some minutes to know of an enrolment.
  const [isEnrolled, setEnrolled] = useState<boolean>();
  const enrolment = useEnrolment({
    enrollIssue,
    customerItemType,
    landSpaceScreen,
    // Reached only after a successful change. The button turns at once through the local state,
    // without loading the tasks again, and the drawer learns that the table is out of date.
    onDone(isIn) {
      setEnrolled(isIn);
      onChanged();
    },
  });

  // The enrolment case comes first. A kind of customer that can't enrol falls through to the
  // sharing check even for the project's enrolment task, and a task that fits neither case gets no
  // button.
  const buttonOf = ({assignedTaskId, channel, finish}: ProjectIssue): TaskButtonProps | undefined => {
    const about = {projectId, entityId, assignedTaskId};
    if (assignedTaskId === enrollIssue?.assignedTaskId && canEnrol(customerItemType)) {
      // A change made here wins over the loaded `finish`. It has to be `??`: after a cancellation
      // `isEnrolled` is false while `finish` may still be true, and `||` would go back to true. A
      // missing `finish` counts as not enrolled.
      const isIn = isEnrolled ?? finish === true;
      return {
        label: isIn ? '取消报名' : '报名',
        isDanger: isIn,
        isDisabled: enrolment.isSending,
        onPress() {
          // Recorded on the press, so it also counts changes that are then given up in the modal
          // or fail.
          if (isIn) projectDetailEvents.collectCancelApplicationCk(about);
          else projectDetailEvents.collectApplicationCk(OperationType.normal, about);
          // Asks for the opposite of the present state. With a single key, `start` needs no dialog
          // to confirm a cancellation, though it may still ask about recommended activities.
          enrolment.start(!isIn, [entityId]);
        },
      };
    }
    const isForGroups = customerItemType === CUSTOMER_STATISTICS_DIMENSION_VAL.RELATE_GROUP;
    if (channel !== ISSUE_CHANNEL.INCENTIVE_SHARE || !isForGroups) return undefined;
    return {
      label: '分享',
      onPress() {
        projectDetailEvents.collectShareCk(OperationType.normal, about);
        onShare();
      },
    };
  };

  return (
    <LoadState {...state} isEmpty={data.length === 0} emptyText="暂无任务">
      <ScrollView contentContainerStyle={looks.list}>
        {data.map(task => {
          const button = buttonOf(task);
          return (
            <View key={task.assignedTaskId} style={looks.task}>
              <View style={looks.texts}>
                <Text style={looks.name}>{task.name}</Text>
                {!!task.description && <Text style={looks.description}>{task.description}</Text>}
              </View>
              {button && <TaskButton {...button} />}
            </View>
          );
        })}
      </ScrollView>
      {enrolment.modal}
    </LoadState>
  );
}

type TaskButtonProps = {label: string; isDanger?: boolean; isDisabled?: boolean; onPress: () => void};

function TaskButton({label, isDanger = false, isDisabled = false, onPress}: TaskButtonProps) {
  const looks = useTheme(issueLooks);
  // Later styles win: `danger` replaces the brand background, while `pale` changes only the
  // opacity and so goes with either colour.
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isDisabled}
      style={[looks.button, isDanger && looks.danger, isDisabled && looks.pale]}
      onPress={onPress}
    >
      <Text style={looks.label}>{label}</Text>
    </Pressable>
  );
}

/**
 * Used by the list and its buttons. `texts` takes the free width, which keeps the button at the
 * end of the row and makes long texts wrap.
 */
const issueLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {paddingHorizontal: 16},
    task: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingVertical: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
    },
    texts: {flex: 1, gap: 2},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h4,
    },
    description: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    button: {
      paddingHorizontal: 14,
      paddingVertical: 5,
      borderRadius: 14,
      backgroundColor: theme.color_brand_primary,
    },
    danger: {backgroundColor: theme.danger_6},
    pale: {opacity: 0.4},
    label: {color: theme.color_bg_white, fontSize: theme.font_size_h7, lineHeight: theme.line_height_h7},
  });
