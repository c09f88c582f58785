import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, TextInput, Toast, View} from 'vantel';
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

/** Asks for the name of a category. The dialog stays open until `save` has accepted a name. */
export function askForName(title: string, first: string, save: (name: string) => Promise<boolean>) {
  let typed = first;
  let isSaving = false;
  const take = async () => {
    const name = typed.trim();
    if (!name) return void Toast.show('请输入分类名称');
    if (isSaving) return;
    isSaving = true;
    if (name === first || (await save(name))) Prompt.remove(asked);
    isSaving = false;
  };
  const asked = Prompt.confirm({
    title,
    content: <NameField first={first} onTyped={name => (typed = name)} />,
    withPressHide: false,
    staysOpen: true,
    onOK: () => void take(),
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
    borderColor: colors.grey_4,
  },
});
