import {VeskToastHelper} from '@library/common/analytics';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, Switch, Text, TextInput, Toast, View} from 'vantel';
import {FoldButton, Section, SwitchRow} from '../widgets/rows';

/** Replaces 0, with which a toast would never disappear. */
const USUAL_DURATION = 1500;

/** Switches toasts for analytics events on and off. */
export function VeskToastPanel() {
  const [isOpen, setOpen] = useState(false);
  const [isOn, setOn] = useState(VeskToastHelper.getSwitch());
  const [options, setOptions] = useState(VeskToastHelper.getOptions());
  const [duration, setDuration] = useState(String(VeskToastHelper.getDuration()));

  const submit = () => {
    const milliseconds = Number(duration) || USUAL_DURATION;
    VeskToastHelper.setDuration(milliseconds);
    Toast.success(`Toast 间隔设置为 ${milliseconds}毫秒`);
  };

  const controls = (
    <>
      <FoldButton isOpen={isOpen} onChange={setOpen} />
      <Switch
        accessibilityLabel="埋点管理"
        value={isOn}
        onChange={value => {
          VeskToastHelper.setSwitch(value);
          setOn(value);
        }}
      />
    </>
  );
  return (
    <Section title="埋点管理" controls={controls}>
      {isOpen && (
        <>
          <View style={styles.duration}>
            <Text>Toast 展示时长</Text>
            <TextInput
              value={duration}
              keyboardType="numeric"
              placeholder="单位 ms, 例: 1500 = 1.5s, 默认为: 1500"
              style={styles.field}
              onChange={text => setDuration(text.replace(/\D/g, ''))}
            />
            <Button size="mini" title="Submit" onPress={submit} />
          </View>
          {Object.entries(options).map(([name, value]) => (
            <SwitchRow
              key={name}
              title={name}
              value={value}
              disabled={!isOn}
              onValueChange={next => {
                VeskToastHelper.setOptions({[name]: next});
                setOptions(VeskToastHelper.getOptions());
              }}
            />
          ))}
        </>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  duration: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8},
  field: {flex: 1, minWidth: 0, height: 32, textAlign: 'right'},
});
