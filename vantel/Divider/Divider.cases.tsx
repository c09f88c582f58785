/*
 * Shows the divider as a bare rule, around short text, around text long enough to wrap, and with a
 * border style that thins and recolours the rule.
 */
import {View} from 'react-native';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Divider} = useKit();
  return (
    <View style={{gap: 12}}>
      <Divider />
      <Divider type="text" orientation="center">
        没有更多了
      </Divider>
      <Divider type="text" orientation="left">
        左
      </Divider>
      <Divider type="text" orientation="center">
        {'以下客户已流失，'.repeat(5)}
      </Divider>
      <Divider orientation="right" style={{borderWidth: 0.5, borderColor: '#F44F52'}} />
    </View>
  );
};
