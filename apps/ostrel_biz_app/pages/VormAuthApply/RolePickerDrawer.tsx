import {useEffect, useRef, useState} from 'react';
import {
  ActivityIndicator,
  FlatList,
  Keyboard,
  Pressable,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import {Drawer, type DrawerProps, Icon, Search, Text, type Theme, useTheme, View} from 'vantel';
import type {AuthRoleOption} from './authApi';

type Roles = readonly AuthRoleOption[];

export type RolePickerProps = {
  options: Roles;
  loading: boolean;
  defaultValue: Roles;
  onCancelPress: () => void;
  onConfirmPress: (chosen: Roles) => void;
};

const HEIGHT = 0.86;
const ROW_HEIGHT = 46;

/** Hides the keyboard when the list is scrolled. */
function useKeyboardHiding() {
  const isShown = useRef(false);
  const last = useRef(0);
  useEffect(() => {
    const note = (shown: boolean) => () => void (isShown.current = shown);
    const listening = [
      Keyboard.addListener('keyboardDidShow', note(true)),
      Keyboard.addListener('keyboardDidHide', note(false)),
    ];
    return () => listening.forEach(one => one?.remove());
  }, []);
  return () => {
    if (!isShown.current || Date.now() - last.current < 300) return;
    last.current = Date.now();
    Keyboard.dismiss();
  };
}

function RolePicker({options, loading, defaultValue, onCancelPress, onConfirmPress}: RolePickerProps) {
  const looks = useTheme(pickerLooks);
  const [chosen, setChosen] = useState(defaultValue);
  const [word, setWord] = useState('');
  const [lastOptions, setLastOptions] = useState(options);
  const hideKeyboard = useKeyboardHiding();
  if (options !== lastOptions) {
    setLastOptions(options);
    setWord('');
  }

  const isChosen = (role: AuthRoleOption) => chosen.some(({key}) => key === role.key);
  const toggle = (role: AuthRoleOption) =>
    setChosen(isChosen(role) ? chosen.filter(({key}) => key !== role.key) : [...chosen, role]);

  return (
    <>
      <View style={looks.header}>
        <Pressable accessibilityRole="button" hitSlop={10} onPress={onCancelPress}>
          <Text style={looks.cancel}>取消</Text>
        </Pressable>
        <Text style={looks.title}>选择角色权限</Text>
        <Pressable accessibilityRole="button" hitSlop={10} onPress={() => onConfirmPress(chosen)}>
          <Text style={looks.confirm}>完成</Text>
        </Pressable>
      </View>
      <View style={looks.search}>
        <Search showSearchIcon placeholder="请输入权限名" value={word} onChange={setWord} />
      </View>
      {loading ? (
        <ActivityIndicator style={looks.list} color={looks.confirm.color} />
      ) : (
        <FlatList
          style={looks.list}
          data={options.filter(({value}) => value.toLowerCase().includes(word.toLowerCase()))}
          extraData={chosen}
          keyExtractor={({key}) => String(key)}
          keyboardShouldPersistTaps="handled"
          onScroll={hideKeyboard}
          renderItem={({item}) => (
            <Pressable
              accessibilityRole="checkbox"
              aria-checked={isChosen(item)}
              style={looks.row}
              onPress={() => toggle(item)}
            >
              <Text numberOfLines={1} style={[looks.name, item.disabled && looks.disabled]}>
                {item.value}
              </Text>
              {isChosen(item) && <Icon name="check" size={20} color={looks.confirm.color} />}
            </Pressable>
          )}
        />
      )}
    </>
  );
}

/** Roles to choose from, several at once. */
export function RolePickerDrawer({
  options,
  loading,
  defaultValue,
  onCancelPress,
  onConfirmPress,
  ...drawer
}: RolePickerProps & DrawerProps) {
  const {height} = useWindowDimensions();
  return (
    <Drawer drawerPosition="bottom" drawerHeight={Math.floor(height * HEIGHT)} {...drawer}>
      <RolePicker {...{options, loading, defaultValue, onCancelPress, onConfirmPress}} />
    </Drawer>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 52,
      paddingHorizontal: 16,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    cancel: {color: theme.color_text_content, fontSize: theme.font_size_subTitle},
    confirm: {color: theme.color_brand_primary, fontSize: theme.font_size_subTitle},
    search: {paddingHorizontal: 16, paddingBottom: 8},
    list: {flex: 1},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: ROW_HEIGHT, paddingHorizontal: 16},
    name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
    disabled: {color: theme.color_text_disabled},
  });
