import {useOpenSheet} from '@library/core/navigation';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, FontWeightConfig, Modal, Text, TextInput, type Theme, useTheme, View} from 'vantel';

export type Question = {
  title: string;
  /** The consequences of the action. */
  note?: string;
  /** Asks for a text, which can't be empty. It takes the place of `note`. */
  placeholder?: string;
};

export type AskDialogProps = {
  /** The dialog is closed without a question. */
  question?: Question;
  isBusy: boolean;
  onConfirm: (answer: string) => void;
  onCancel: () => void;
};

/** Asks before an action that can't be undone. It stays open until the action has succeeded. */
export function AskDialog({question, isBusy, onConfirm, onCancel}: AskDialogProps) {
  const looks = useTheme(dialogLooks);
  const [last, setLast] = useState(question);
  const [answer, setAnswer] = useState('');
  // Keeps the question while the dialog fades out.
  if (question && question !== last) {
    setLast(question);
    setAnswer('');
  }
  const cancel = () => !isBusy && onCancel();
  useOpenSheet(!!question, onCancel);
  const isMissing = !!last?.placeholder && answer.trim() === '';
  return (
    <Modal
      aria-label={last?.title}
      visible={!!question}
      animationDuration={200}
      style={looks.dialog}
      onMaskPress={cancel}
    >
      <Text style={looks.title}>{last?.title}</Text>
      {last?.placeholder ? (
        <TextInput
          multiline
          maxLength={200}
          value={answer}
          placeholder={last.placeholder}
          style={looks.field}
          onChange={setAnswer}
        />
      ) : (
        <Text style={looks.note}>{last?.note}</Text>
      )}
      <View style={looks.buttons}>
        <Button
          title="取消"
          status="grey"
          type="outline"
          style={looks.button}
          textStyle={looks.cancel}
          onPress={cancel}
        />
        <Button
          title="确定"
          loading={isBusy}
          disabled={isMissing}
          style={looks.button}
          onPress={() => onConfirm(answer.trim())}
        />
      </View>
    </Modal>
  );
}

const dialogLooks = (theme: Theme) =>
  StyleSheet.create({
    dialog: {
      width: 260,
      padding: 20,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      textAlign: 'center',
      ...FontWeightConfig.fontWeightbold,
    },
    note: {
      marginTop: theme.padding_sm,
      color: '#666666',
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h4,
      textAlign: 'center',
    },
    field: {
      width: 220,
      height: 72,
      marginTop: theme.padding_md,
      padding: theme.padding_sm,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.grey_2,
    },
    buttons: {flexDirection: 'row', gap: theme.padding_md, marginTop: 20},
    button: {flex: 1, paddingHorizontal: 0},
    cancel: {color: theme.color_text_content},
  });
