import {useState} from 'react';
import {Switch, View} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';

const row = {flexDirection: 'row', gap: 12, alignItems: 'center'} as const;

export const states = () => (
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

export const own = ({log}: CaseProps) => <Switch onChange={value => log('onChange', value)} />;

export const ruled = ({log}: CaseProps) => {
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

export const refused = ({log}: CaseProps) => (
  <Switch value={false} onChange={value => log('onChange', value)} />
);
