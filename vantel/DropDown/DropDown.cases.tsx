/*
 * Shows the bar at rest, as a controlled choice that logs its callbacks, and with a panel of the
 * caller's own content. The panels built from `options` close on a choice, while the custom one
 * stays open until its button uses the bar's handle or its title is pressed again.
 */
import {useRef, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {type DropDownHandle, Text} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const cities = ['北京', '上海', '广州', '深圳'].map(label => ({label, value: label}));
/**
 * Values count from 0 and labels from 1, so "门店 1" has the value 0, a valid choice although it is
 * falsy.
 */
const many = Array.from({length: 60}, (_, at) => ({label: `门店 ${at + 1}`, value: at}));

export const states = () => {
  const {DropDown} = useKit();
  return (
    <DropDown>
      <DropDown.Item title="城市" options={cities} />
      <DropDown.Item title="城市" options={cities} value="上海" />
      <DropDown.Item title="停用" disabled />
      <DropDown.Item title="已筛选" selected />
    </DropDown>
  );
};

export const choose = ({log}: CaseProps) => {
  const {DropDown} = useKit();
  // Both choices start undefined, which matches no option; a start value of 0 would already choose
  // the first shop.
  const [city, setCity] = useState<string>();
  const [shop, setShop] = useState<number>();
  return (
    <DropDown
      onItemPress={(...pressed) => log('onItemPress', ...pressed)}
      onVisibleChange={(...changed) => log('onVisibleChange', ...changed)}
    >
      <DropDown.Item key="city" title="城市" options={cities} value={city} onChange={setCity} />
      <DropDown.Item key="shop" title="门店" options={many} value={shop} underLine onChange={setShop} />
    </DropDown>
  );
};

/** A panel of its own, higher than the room below the bar, in the layer under the page's header. */
export const form = ({log}: CaseProps) => {
  const {Button, DropDown} = useKit();
  // The button in the panel is plain content that the item knows nothing of, so it closes the
  // panel through this handle.
  const bar = useRef<DropDownHandle>(null);
  return (
    <DropDown ref={bar} portalRootName="below-header" maskClosable={false}>
      <DropDown.Item title="筛选">
        <ScrollView style={{flexShrink: 1}}>
          {many.map(({label}) => (
            <Text key={label} style={{padding: 12}}>
              {label}
            </Text>
          ))}
        </ScrollView>
        <View style={{padding: 8}}>
          <Button
            title="完成"
            onPress={() => {
              log('完成');
              bar.current?.closeDropDown();
            }}
          />
        </View>
      </DropDown.Item>
    </DropDown>
  );
};
