import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {call} from '@library/shared/http';
import {EmployeeAvatar} from '@library/shared/people';
import {useState} from 'react';
import {Animated, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {orNothing} from '../../api/orNothing';
import {useUserType} from '../../hooks/useUserType';
import {dailyGateway} from '../api';
import {reportDetailEvents} from './events';
import {DEFAULT_COMMENT_PLACEHOLDER} from './model';

type ReportLikeBarProps = {
  reportId: Id | null | undefined;
  /** Missing when the likes couldn't be loaded. */
  likeList: readonly Id[] | undefined;
  onLikeListChange: (likeList: readonly Id[]) => void;
  openCommentInput: () => void;
  isCase?: boolean;
};

const MOST_AVATARS = 20;
const SIZE = 20;

const isSame = (one: Id) => (other: Id) => String(one) === String(other);

/** Under a report: the way to a comment, the like, and who likes it. */
export function ReportLikeBar({openCommentInput, ...likes}: ReportLikeBarProps) {
  const looks = useTheme(barLooks);
  const {employeeId} = useUserType();
  const {likeList, reportId} = likes;
  const count = likeList?.length ?? 0;
  return (
    <View style={looks.bar}>
      <View style={looks.actions}>
        <Pressable accessibilityRole="button" style={looks.input} onPress={() => openCommentInput()}>
          <Text style={looks.placeholder}>{DEFAULT_COMMENT_PLACEHOLDER}</Text>
        </Pressable>
        {likeList && <LikeButton key={`${reportId} ${employeeId}`} {...likes} likeList={likeList} />}
      </View>
      {likeList && count > 0 && (
        <>
          <View style={looks.count}>
            <View style={looks.line} />
            <Text style={looks.countText}>{`${count}人点赞`}</Text>
            <View style={looks.line} />
          </View>
          <View style={looks.people}>
            {likeList.slice(0, MOST_AVATARS).map(id => (
              <EmployeeAvatar key={id} employeeId={id} size={28} />
            ))}
            {count > MOST_AVATARS && <Text style={looks.countText}>...</Text>}
          </View>
        </>
      )}
    </View>
  );
}

/** The scales of the two pictures: one shrinks, then the other one grows. */
function useLikeMotion(isLiked: boolean) {
  const [outline] = useState(() => new Animated.Value(isLiked ? 0 : 1));
  const [filled] = useState(() => new Animated.Value(isLiked ? 1 : 0));
  const show = (isShownLiked: boolean) => {
    outline.setValue(isShownLiked ? 0 : 1);
    filled.setValue(isShownLiked ? 1 : 0);
  };
  const move = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, {toValue, duration, useNativeDriver: false});
  const run = (isNowLiked: boolean) =>
    new Promise<void>(resolve => {
      if (!isNowLiked) {
        show(false);
        return resolve();
      }
      Animated.sequence([move(outline, 0, 40), move(filled, 1, 160)]).start(() => resolve());
    });
  return {outline, filled, show, run};
}

function LikeButton({
  reportId,
  likeList,
  onLikeListChange,
  isCase = false,
}: Omit<ReportLikeBarProps, 'openCommentInput'> & {likeList: readonly Id[]}) {
  const looks = useTheme(barLooks);
  const {employeeId} = useUserType();
  const isLiked = employeeId !== undefined && likeList.some(isSame(employeeId));
  const {outline, filled, show, run} = useLikeMotion(isLiked);

  const [press] = useOneAtATime(async () => {
    if (!reportId || !employeeId) return;
    const isNowLiked = !isLiked;
    reportDetailEvents.collectionReportLikeCK(isNowLiked, isCase);
    const motion = run(isNowLiked);
    const change = isNowLiked ? dailyGateway.likeDailyReport : dailyGateway.dislikeDailyReport;
    if (await orNothing(call(change, {report_id: reportId}))) {
      const others = likeList.filter(id => !isSame(employeeId)(id));
      onLikeListChange(isNowLiked ? [employeeId, ...others] : others);
    } else {
      Toast.error(isNowLiked ? '点赞失败' : '取消点赞失败');
      show(isLiked);
    }
    await motion;
  });

  const picture = (value: Animated.Value) => [looks.picture, {opacity: value, transform: [{scale: value}]}];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="点赞"
      aria-pressed={isLiked}
      style={looks.like}
      onPress={() => void press()}
    >
      <Animated.View style={picture(outline)}>
        <Icon name="like-outline" size={SIZE} color={looks.outline.color} />
      </Animated.View>
      <Animated.View style={picture(filled)}>
        <Icon name="like" size={SIZE} color={looks.filled.color} />
      </Animated.View>
    </Pressable>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {gap: theme.padding_md},
    actions: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_md},
    input: {
      flex: 1,
      height: 36,
      justifyContent: 'center',
      paddingHorizontal: theme.padding_md,
      borderRadius: 18,
      backgroundColor: theme.color_bg_white,
    },
    placeholder: {color: theme.color_text_placeholder, fontSize: theme.font_size_h6},
    like: {width: 36, height: 36, borderRadius: 18, backgroundColor: theme.color_bg_white},
    picture: {position: 'absolute', top: 8, left: 8, width: SIZE, height: SIZE},
    outline: {color: theme.color_text_content},
    filled: {color: theme.color_brand_primary},
    count: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    line: {flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
    countText: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    people: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: theme.padding_sm},
  });
