import {type Direction, LandscapeContainer, landscapeOverlays} from '@library/shared/ui/landscape';
import {useState} from 'react';
import {colors, Text, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {useKit} from '../../../../tools/gallery/kits';

const directions: readonly Direction[] = ['landscape', 'landscape-right', 'portrait'];

/** The field keeps its text when the direction changes. */
export const turning = () => {
  const {Button, TextInput} = useKit();
  const [at, setAt] = useState(0);
  return (
    <View style={{width: 200, height: 300, borderWidth: 1}}>
      <LandscapeContainer direction={directions[at % 3]}>
        <View style={{flex: 1, justifyContent: 'space-between', backgroundColor: colors.primary_1}}>
          <Text>左上角</Text>
          <TextInput placeholder="备注" />
          <Button title="旋转" onPress={() => setAt(at + 1)} />
        </View>
      </LandscapeContainer>
    </View>
  );
};

export const overlays = ({log}: CaseProps) => {
  const kit = useKit();
  const {Button} = kit;
  const {LandscapeToast, LandSpaceDialog, LandscapeActionSheet} = landscapeOverlays(kit);
  return (
    <View style={{gap: 8}}>
      <Button title="横屏文字" onPress={() => LandscapeToast.success('保存成功', true, {duration: 2000})} />
      <Button
        title="横屏确认"
        onPress={() =>
          LandSpaceDialog.confirm({content: '确定删除这条记录吗？', onOk: () => log('onOk')}, true)
        }
      />
      <Button
        title="横屏选项"
        onPress={() =>
          LandscapeActionSheet.show(
            {
              title: '指标',
              options: [{text: '消耗'}, {text: '余额'}],
              onChange: text => log('onChange', text),
            },
            true,
          )
        }
      />
    </View>
  );
};
