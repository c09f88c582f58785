import type {Id} from '@library/core/id';
import {EmployeeAvatar} from '@library/shared/people';
import {listOf} from '@library/shared/http';
import {MarkedText} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {ActionSheet, Divider, Text, type Theme, useTheme, View} from 'vantel';
import {useUserType} from '../../hooks/useUserType';
import {formatCommentDate} from '../../text/days';
import {MENTION_HIGHLIGHT_COLOR, mentionPieces} from './mentions';
import type {DailyReportComment, DailyReportReply, ReplyTarget} from './model';

type ThreadActions = {
  openCommentInput: (target: ReplyTarget) => void;
  onDelComment: (commentId: Id) => void;
};
type ReportCommentListProps = ThreadActions & {commentList: readonly DailyReportComment[]};

/** The comments on a report, in two levels. */
export function ReportCommentList({commentList, ...actions}: ReportCommentListProps) {
  const looks = useTheme(listLooks);
  if (commentList.length === 0) return null;
  return (
    <View style={looks.list}>
      {commentList.map((comment, at) => (
        <View key={comment.comment_id}>
          {at > 0 && <Divider />}
          <View style={looks.comment}>
            <EmployeeAvatar employeeId={comment.creator_id} />
            <View style={looks.texts}>
              <Said {...actions} by={comment}>
                <Text style={looks.name}>{comment.creator_name}</Text>
                <Words text={comment.comment_content} />
              </Said>
              {listOf(comment.children).length > 0 && (
                <View style={looks.replies}>
                  {listOf(comment.children).map(reply => (
                    <Said key={reply.comment_id} {...actions} by={reply}>
                      <Text style={looks.text}>
                        <Text style={looks.name}>{reply.creator_name}</Text>
                        {reply.reply_to_employee_name && (
                          <>
                            {'\u00A0回复\u00A0'}
                            <Text style={looks.name}>{reply.reply_to_employee_name}</Text>
                          </>
                        )}
                        ：<Words text={reply.comment_content} />
                      </Text>
                    </Said>
                  ))}
                </View>
              )}
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/** A tap answers it; its writer can also take it back. */
function Said({
  by: {comment_id, creator_id, creator_name, create_time},
  openCommentInput,
  onDelComment,
  children,
}: ThreadActions & {by: DailyReportReply; children: ReactNode}) {
  const looks = useTheme(listLooks);
  const {employeeId} = useUserType();
  const isOwn = !!comment_id && String(creator_id) === String(employeeId);
  const offerRemoval = () =>
    ActionSheet.show({
      options: [{text: '删除评论', textStyle: looks.removal}],
      cancelText: '取消',
      onChange: () => onDelComment(comment_id),
    });
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        onPress={() => openCommentInput({replyName: creator_name, replyTo: comment_id})}
        onLongPress={isOwn ? offerRemoval : undefined}
      >
        {children}
      </Pressable>
      <Text style={looks.time}>{formatCommentDate(create_time)}</Text>
    </View>
  );
}

const Words = ({text}: {text: DailyReportReply['comment_content']}) => {
  const looks = useTheme(listLooks);
  return <MarkedText pieces={mentionPieces(text)} style={looks.text} keywordStyle={looks.mention} />;
};

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {
      paddingHorizontal: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    comment: {flexDirection: 'row', gap: theme.padding_sm, paddingVertical: theme.padding_md},
    texts: {flex: 1, gap: theme.padding_sm},
    replies: {
      gap: theme.padding_sm,
      padding: theme.padding_sm,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_ground,
    },
    name: {color: theme.color_text_content, fontSize: theme.font_size_h6, lineHeight: theme.line_height_h5},
    text: {color: theme.color_text_title, fontSize: theme.font_size_h5, lineHeight: theme.line_height_h5},
    mention: {color: MENTION_HIGHLIGHT_COLOR},
    time: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    removal: {color: theme.color_brand_danger},
  });
