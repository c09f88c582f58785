import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {TextInput, Toast, View} from 'vantel';
import {Prompt} from '../../components/Prompt';

type NameFieldProps = {first: string; onTyped: (name: string) => void};

function NameField({first, onTyped}: NameFieldProps) {
  const [name, setName] = useState(first);
  return (
    <View style={styles.field}>
      <TextInput
        autoFocus
        value={name}
        placeholder="输入分类名称"
        maxLength={20}
        onChangeText={text => {
          setName(text);
          onTyped(text);
        }}
      />
    </View>
  );
}

/** What a category shall be called. */
export function askForName(title: string, first: string, onNamed: (name: string) => void) {
  let typed = first;
  Prompt.confirm({
    title,
    content: <NameField first={first} onTyped={name => (typed = name)} />,
    withPressHide: false,
    onOK() {
      const name = typed.trim();
      if (!name) Toast.show('请输入分类名称');
      else if (name !== first) onNamed(name);
    },
  });
}

const styles = StyleSheet.create({
  field: {
    marginVertical: 16,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#E9E8F0',
  },
});
