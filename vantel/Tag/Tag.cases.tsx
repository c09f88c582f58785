import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const row = {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 8, alignItems: 'center'} as const;
const colors = ['purple', 'green', 'orange', 'blue', 'red', 'primary', 'warning', 'info', 'success', 'grey'];

export const states = () => {
  const {Tag} = useKit();
  return (
    <>
      <View style={row}>
        {colors.map(color => (
          <Tag key={color} color={color} size="md" bordered={color === 'blue'}>
            {color}
          </Tag>
        ))}
        <Tag color="#008080" size="md" style={{backgroundColor: '#FFFFE0'}}>
          其他
        </Tag>
      </View>
      {(['normal', 'round', 'single'] as const).map(type => (
        <View key={type} style={row}>
          {(['sm', 'md', 'lg'] as const).map(size => (
            <Tag key={size} type={type} size={size}>
              {type}
            </Tag>
          ))}
        </View>
      ))}
    </>
  );
};

export const close = ({log}: CaseProps) => {
  const {Tag} = useKit();
  return (
    <Tag size="lg" closable onClose={() => log('onClose')}>
      筛选条件
    </Tag>
  );
};

export const longText = () => {
  const {Tag} = useKit();
  return (
    <Tag size="lg" closable>
      {'上海晨光美妆贸易有限公司'.repeat(3)}
    </Tag>
  );
};
