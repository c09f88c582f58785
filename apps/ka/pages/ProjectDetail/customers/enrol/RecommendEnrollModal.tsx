/*
 * Shows recommended tasks as a list of checkboxes in a modal and hands the ids of the ticked ones
 * to the caller. The caller owns the visibility, the list and its loading state; the card keeps
 * only the ids that the user has unticked and works out the choice from them. Nothing is sent from
 * here. In landscape the same card is put into a container for the turned screen.
 */
import {useOpenSheet} from '@library/core/navigation';
import {Loading, LoadState, StatusTag, type TagColors, useSeenPress} from '@library/shared/ui';
import {enumLabel} from '@library/shared/enums';
import {toggled} from '@library/shared/pickers';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Modal, Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../../../app/PlanningContext';
import {LandscapeContainer, LandscapeToast} from '../../../../components/landscape';
import {ISSUE_STATUS} from '../../../../projects/constants';
import type {ProjectIssue} from '../../../../projects/record';
import {choiceRefusalOf} from './enrolment';

export type RecommendEnrollModalProps = {
  visible: boolean;
  relateIssueList: readonly ProjectIssue[];
  /**
   * While true, a spinner takes the place of the list and the confirm button is disabled.
   */
  relateIssueLoading: boolean;
  /** Loads the list again; only given if that has failed. */
  onRetry?: (() => void) | undefined;
  /**
   * Called by the cancel button and a press on the mask, but not on confirming: `onConfirm` has to
   * close the modal itself.
   */
  onClose: () => void;
  /**
   * The list may be empty; `useEnrolment` then changes only its own task.
   */
  onConfirm: (taskIds: readonly number[]) => void;
  /** False if the enrolment is taken back. */
  isEnroll: boolean;
  landSpaceScreen?: boolean;
};

const tips = {
  enroll: '相关客户被推荐同步报名其他活动，请确保已经将活动规则分享给了客户。',
  cancel: '你选择的相关客户会在以下活动中，同步取消报名。',
};

/**
 * Colours by task status; the text of the tag comes from the planning enums instead.
 */
const statusColors: Readonly<Record<number, TagColors>> = {
  [ISSUE_STATUS.INIT]: {color: colors.grey_8, backgroundColor: colors.grey_1},
  [ISSUE_STATUS.DONE]: {color: colors.success_6, backgroundColor: colors.success_1},
  [ISSUE_STATUS.DOING]: {color: colors.primary_6, backgroundColor: colors.primary_1},
};

/** Asks in which further activities the same customers enrol. */
export function RecommendEnrollModal({
  visible,
  landSpaceScreen = false,
  ...props
}: RecommendEnrollModalProps) {
  const {onClose} = props;
  useOpenSheet(visible, onClose);
  // The card's parent differs between the two layouts, so a change of `landSpaceScreen` mounts a
  // new card and the unticked tasks are forgotten.
  const card = <RecommendedTasks {...props} landSpaceScreen={landSpaceScreen} />;
  return (
    <Modal aria-label="推荐报名" visible={visible} style={landSpaceScreen && turned} onMaskPress={onClose}>
      {landSpaceScreen ? <LandscapeContainer>{card}</LandscapeContainer> : card}
    </Modal>
  );
}

function RecommendedTasks({
  relateIssueList,
  relateIssueLoading,
  onRetry,
  onClose,
  onConfirm,
  isEnroll,
  landSpaceScreen = false,
}: Omit<RecommendEnrollModalProps, 'visible'>) {
  const looks = useTheme(modalLooks);
  const {planningEnums} = usePlanningContext();
  // All tasks that can be chosen are chosen at first.
  const [leftOut, setLeftOut] = useState<readonly number[]>([]);
  // Worked out on each render, so tasks that arrive later are ticked without any further step, and
  // a refused task can't get into the result. With tasks 1, 2 and 3, where 3 isn't in progress and
  // `leftOut` is [2], the result is [1].
  const ids = relateIssueList
    .filter(task => !choiceRefusalOf(task, isEnroll) && !leftOut.includes(task.assignedTaskId))
    .map(({assignedTaskId}) => assignedTaskId);
  // A tap on the pale button may still come when all tasks are there, and chosen.
  const confirm = useSeenPress(relateIssueLoading, () => onConfirm(ids));

  const press = (task: ProjectIssue) => {
    // A refused task can still be pressed, so that the user is told the reason. It returns before
    // `leftOut` is touched.
    const refusal = choiceRefusalOf(task, isEnroll);
    if (refusal) return LandscapeToast.info(refusal, landSpaceScreen);
    // This toggles the exclusion and not the choice: an id in `leftOut` means an unticked box.
    setLeftOut(toggled(leftOut, task.assignedTaskId));
  };
  // The order of the cases in the body matters. Loading comes before failure, so a retry shows the
  // spinner, and failure comes before the empty list, which would otherwise look as if nothing
  // were recommended. Confirming stays possible after a failure, so the user can go on without the
  // recommended activities.
  return (
    <View style={looks.card}>
      <Text style={looks.title}>推荐报名</Text>
      <View style={looks.tip}>
        <Icon name="attention-filled" size={14} color={looks.attention.color} />
        <Text style={looks.tipText}>{isEnroll ? tips.enroll : tips.cancel}</Text>
      </View>
      <View style={looks.body}>
        {relateIssueLoading ? (
          <Loading style={looks.loading} />
        ) : onRetry ? (
          <LoadState
            isSmall
            hasFailed
            failedText="相关活动加载失败"
            style={looks.loading}
            onRetry={onRetry}
          />
        ) : relateIssueList.length === 0 ? (
          <Placeholder type="empty" />
        ) : (
          <ScrollView>
            {relateIssueList.map(task => {
              const {assignedTaskId, projectName, name, startDate, endDate, status} = task;
              // Read from `ids` and not from `leftOut`: a refused task is in neither and must
              // appear unticked.
              const isChosen = ids.includes(assignedTaskId);
              return (
                <Pressable
                  key={assignedTaskId}
                  accessibilityRole="checkbox"
                  aria-checked={isChosen}
                  style={looks.task}
                  onPress={() => press(task)}
                >
                  <Icon
                    name={isChosen ? 'check-filled' : 'circle-outline'}
                    size={18}
                    color={isChosen ? looks.chosen.color : looks.unchosen.color}
                  />
                  <Text style={looks.taskName}>{`${projectName}-${name}(${startDate} ~ ${endDate})`}</Text>
                  <StatusTag
                    text={enumLabel(planningEnums['ISSUE_STATUS'], status)}
                    table={statusColors}
                    status={status}
                  />
                </Pressable>
              );
            })}
          </ScrollView>
        )}
      </View>
      <View style={looks.footer}>
        <Pressable accessibilityRole="button" style={looks.button} onPress={onClose}>
          <Text style={looks.cancel}>取消</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          disabled={relateIssueLoading}
          style={looks.button}
          onPress={confirm}
        >
          <Text style={[looks.confirm, relateIssueLoading && looks.cancel]}>确认</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The box fills the screen for the turned card. With `box-none` it takes no touches itself, only
 * its children do, so it doesn't swallow a tap beside them. `as const` keeps the literal type that
 * the style needs.
 */
const turned = {width: '100%', height: '100%', pointerEvents: 'box-none'} as const;

/**
 * The card has a fixed height and `body` takes what the title, tip and footer leave, so the card
 * keeps its size in each state and a long list scrolls. `attention`, `chosen` and `unchosen` only
 * carry colours that are read for the icons.
 */
const modalLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_h7, lineHeight: theme.line_height_h7};
  // Shared by `cancel` and `confirm`, which therefore differ only in colour; laying `cancel` over
  // `confirm` just makes the button pale.
  const button = {fontSize: theme.font_size_h3, lineHeight: theme.line_height_h3};
  return StyleSheet.create({
    card: {
      alignSelf: 'center',
      marginVertical: 'auto',
      width: 285,
      height: 359,
      maxHeight: '100%',
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
      overflow: 'hidden',
    },
    title: {
      paddingVertical: 14,
      color: theme.color_text_title,
      fontSize: theme.font_size_h2,
      lineHeight: theme.line_height_h2,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
    tip: {flexDirection: 'row', gap: 6, paddingHorizontal: 16, paddingBottom: 8},
    tipText: {...text, flex: 1, color: theme.color_text_content},
    attention: {color: theme.color_brand_warning},
    body: {flex: 1, paddingHorizontal: 16},
    loading: {flex: 1},
    task: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 10},
    taskName: {...text, flex: 1, color: theme.color_text_title},
    chosen: {color: theme.color_brand_primary},
    unchosen: {color: theme.grey_8},
    footer: {
      flexDirection: 'row',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
    },
    button: {flex: 1, alignItems: 'center', paddingVertical: 12},
    cancel: {...button, color: theme.color_text_content},
    confirm: {...button, color: theme.color_brand_primary},
  });
};
