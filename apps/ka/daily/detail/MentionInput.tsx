import {keepsFocus, MarkedText} from '@library/shared/ui';
import {type Ref, type RefObject, useImperativeHandle, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, type TextInput as Field} from 'react-native';
import {Icon, TextInput, type Theme, useTheme, View} from 'vantel';
import {elementOf, fieldIndent, webStyle} from 'vantel/inner';
import {reportDetailEvents} from './events';
import {insertMention, MENTION_HIGHLIGHT_COLOR, mentionKeyword, mentionPieces} from './mentions';
import {MentionPicker} from './MentionPicker';
import type {MentionCandidate} from './model';

export type MentionInputHandle = {reset: () => void};

export type MentionInputProps = {
  ref?: Ref<MentionInputHandle>;
  fieldRef: RefObject<Field | null>;
  commentInput: string;
  setCommentInput: (text: string) => void;
  inputPlaceholder: string;
  sendComment: () => void;
  onMention: (employee: MentionCandidate) => void;
  isCase?: boolean;
};

/** The browser's own field, as phone keyboards send no key events, and tell of the cursor too late. */
const browserField = (field: RefObject<Field | null>) => elementOf<HTMLTextAreaElement | null>(field.current);

/** A text with people in it: "@" opens the choice. */
export function MentionInput({
  ref,
  fieldRef,
  commentInput: text,
  setCommentInput,
  inputPlaceholder,
  sendComment,
  onMention,
  isCase = false,
}: MentionInputProps) {
  const looks = useTheme(inputLooks);
  /** `undefined` while no person is being picked. */
  const [keyword, setKeyword] = useState<string>();
  const reset = () => setKeyword(undefined);
  useImperativeHandle(ref, () => ({reset}), []);

  const change = (next: string) => {
    const {selectionStart: cursor = next.length, selectionEnd = cursor} = browserField(fieldRef) ?? {};
    setCommentInput(next);
    const hasTypedAt = next.length > text.length && next[cursor - 1] === '@';
    if (cursor === selectionEnd && (hasTypedAt || keyword !== undefined)) {
      setKeyword(mentionKeyword(next, cursor) ?? keyword);
    }
  };

  const pick = (employee: MentionCandidate) => {
    const element = browserField(fieldRef);
    const changed = insertMention(text, element?.selectionStart ?? text.length, employee);
    reset();
    if (!changed) return;
    reportDetailEvents.collectMention(isCase);
    // A word that the keyboard is still composing would be written over the mention.
    element?.blur();
    element?.focus({preventScroll: true});
    setCommentInput(changed.text);
    onMention(employee);
    setTimeout(() => element?.setSelectionRange(changed.cursor, changed.cursor));
  };

  const isPicking = keyword !== undefined;
  return (
    <View style={[looks.panel, isPicking && looks.whole]}>
      <MentionPicker visible={isPicking} keyword={keyword ?? ''} onSelect={pick} onCancel={reset} />
      <View style={looks.row}>
        <ScrollView style={looks.box} keyboardShouldPersistTaps="handled">
          <View style={looks.room}>
            {/* The field's own text is hidden: this copy shows it, and gives the field its height. */}
            <View aria-hidden style={looks.copy}>
              <MarkedText
                pieces={[...mentionPieces(text), {text: '\u200B', isKeyword: false}]}
                style={looks.text}
                keywordStyle={looks.mention}
              />
            </View>
            <TextInput
              multiline
              getRef={field => (fieldRef.current = field)}
              value={text}
              placeholder={inputPlaceholder}
              style={[looks.text, looks.field]}
              onChange={change}
            />
          </View>
        </ScrollView>
        <View {...keepsFocus}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="发送"
            style={looks.send}
            onPress={sendComment}
          >
            <Icon name="send" size={18} color={looks.icon.color} />
          </Pressable>
        </View>
      </View>
    </View>
  );
}

const inputLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      backgroundColor: theme.color_bg_white,
      borderTopWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    whole: {flex: 1},
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: theme.padding_sm,
      padding: theme.padding_md,
    },
    box: {
      flexGrow: 1,
      flexShrink: 1,
      maxHeight: 116,
      borderRadius: 18,
      backgroundColor: theme.color_ground,
    },
    room: {minHeight: 36, paddingHorizontal: theme.padding_md, paddingVertical: 7},
    copy: {paddingHorizontal: fieldIndent},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h5,
      lineHeight: 22,
      letterSpacing: 0,
    },
    mention: {color: MENTION_HIGHLIGHT_COLOR},
    field: webStyle({
      ...StyleSheet.absoluteFillObject,
      width: '100%',
      height: '100%',
      paddingHorizontal: theme.padding_md,
      paddingVertical: 7,
      color: 'transparent',
      caretColor: theme.color_brand_primary,
      overflow: 'hidden',
    }),
    send: {
      width: 36,
      height: 36,
      borderRadius: 18,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_primary,
    },
    icon: {color: theme.color_text_white},
  });
