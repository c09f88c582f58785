import {useEffect, useEffectEvent, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Button, Dialog, Modal, Text, TextInput, type Theme, useTheme, View} from 'vantel';
import {isLane, type Lane, storedLane, storeLane} from './lane';

/** Lets developers choose the lane from which the web pages are served. The choice is stored. */
export function DevEnvSwitch({onEnvChange}: {onEnvChange: (lane: Lane) => void}) {
  const looks = useTheme(switchLooks);
  const [isShown, setShown] = useState(true);
  const [isAsking, setAsking] = useState(false);
  const [lane, setLane] = useState<Lane>('');
  const take = (next: Lane) => {
    setLane(next);
    onEnvChange(next);
  };

  const takeStored = useEffectEvent(take);
  useEffect(() => {
    let isHere = true;
    const read = async () => {
      try {
        const stored = await storedLane();
        if (isHere && stored !== null) takeStored(stored);
      } catch (error) {
        console.error(error);
      }
    };
    void read();
    return () => {
      isHere = false;
    };
  }, []);

  const reset = () => storeLane('').then(() => take(''), console.error);
  const submit = async (text: string) => {
    if (!isLane(text)) return void Dialog.alert('环境名称必须以ppe_或quenby_开头');
    try {
      await storeLane(text);
    } catch {
      return void Dialog.alert('设置失败');
    }
    take(text);
    setAsking(false);
  };

  if (!isShown) return null;
  const actions = {环境设置: () => setAsking(true), 复位: reset, 关闭: () => setShown(false)};
  return (
    <View style={looks.box}>
      {lane !== '' && <Text style={looks.lane}>{lane}</Text>}
      {Object.entries(actions).map(([label, act]) => (
        <Pressable key={label} accessibilityRole="button" hitSlop={8} onPress={() => void act()}>
          <Text style={looks.action}>{label}</Text>
        </Pressable>
      ))}
      <Modal aria-label="设置环境" visible={isAsking}>
        <LaneForm onSubmit={submit} onClose={() => setAsking(false)} />
      </Modal>
    </View>
  );
}

type LaneFormProps = {onSubmit: (lane: Lane) => void; onClose: () => void};

function LaneForm({onSubmit, onClose}: LaneFormProps) {
  const looks = useTheme(switchLooks);
  const [text, setText] = useState('');
  return (
    <View style={looks.form}>
      <Text style={looks.title}>设置环境</Text>
      <Text style={looks.example}>example: ppe_quorvel</Text>
      <TextInput autoFocus autoCapitalize="none" style={looks.field} value={text} onChange={setText} />
      <View style={looks.buttons}>
        <Button type="outline" title="关闭" style={looks.button} onPress={onClose} />
        <Button title="确定" style={looks.button} onPress={() => onSubmit(text)} />
      </View>
    </View>
  );
}

const switchLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {
      position: 'absolute',
      left: 20,
      bottom: 50,
      zIndex: 100,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-around',
      width: 180,
      height: 40,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.grey_4,
    },
    lane: {position: 'absolute', left: 0, bottom: 44, opacity: 0.5, fontSize: theme.font_size_tip},
    action: {fontSize: theme.font_size_tip, color: theme.color_text_title},
    form: {
      gap: theme.padding_sm,
      width: 300,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    title: {textAlign: 'center', fontSize: theme.font_size_title, color: theme.color_text_title},
    example: {textAlign: 'center', fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
    field: {
      height: 40,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderColor: theme.color_divider_line,
      borderRadius: theme.border_radius_sm,
    },
    buttons: {flexDirection: 'row', gap: theme.padding_sm},
    button: {flex: 1},
  });
