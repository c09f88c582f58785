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
          <Switch value={value} />
          <Switch value={value} size="md" />
          <Switch value={value} disabled />
        </View>
      ))}
    </View>
  );
};

export const own = ({log}: CaseProps) => {
  const {Switch} = useKit();
  return <Switch onChange={value => log('onChange', value)} />;
};

export const ruled = ({log}: CaseProps) => {
  const {Switch} = useKit();
  const [isOn, setOn] = useState(false);
  return (
    <Switch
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
  return <Switch value={false} onChange={value => log('onChange', value)} />;
};
