import {useState} from 'react';
import {View} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const row = {flexDirection: 'row', gap: 12, alignItems: 'center'} as const;

export const states = () => {
  const {Switch} = useKit();
  return (
    <View style={row}>
      {[true, false].map(value => (
        <View key={String(value)} style={row}>
          <Switch accessibilityLabel="通知" value={value} />
          <Switch accessibilityLabel="通知" value={value} size="md" />
          <Switch accessibilityLabel="通知" value={value} disabled />
        </View>
      ))}
    </View>
  );
};

export const own = ({log}: CaseProps) => {
  const {Switch} = useKit();
  return <Switch accessibilityLabel="通知" onChange={value => log('onChange', value)} />;
};

export const ruled = ({log}: CaseProps) => {
  const {Switch} = useKit();
  const [isOn, setOn] = useState(false);
  return (
    <Switch
      accessibilityLabel="通知"
      value={isOn}
      onChange={value => {
        log('onChange', value);
        setOn(value);
      }}
    />
  );
};

export const refused = ({log}: CaseProps) => {
  const {Switch} = useKit();
  return <Switch accessibilityLabel="通知" value={false} onChange={value => log('onChange', value)} />;
};
