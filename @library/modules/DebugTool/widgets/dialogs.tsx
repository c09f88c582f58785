import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {Dialog, type DialogOptions, Text, TextInput, type Theme, useTheme, View} from 'vantel';

/** Above everything that the app shows by itself, so that the tools can inspect that. */
export const TOOLS_LAYER = 20_000;

type DialogButton = NonNullable<DialogOptions['operationNodes']>[number];

const openDialogs = new Set<number>();

export const openDialog = (options: DialogOptions) =>
  openDialogs.add(Dialog.alert({zIndex: TOOLS_LAYER, ...options}));

/** Closes all dialogs of the tools together with the panel. */
export function closeDialogs() {
  openDialogs.forEach(Dialog.remove);
  openDialogs.clear();
}

type Option<Value> = {label: string; value: Value};

type ChoicesProps<Value> = {
  subTitle?: string;
  options: readonly Option<Value>[];
  defaultSelect?: Value;
  onChange: (value: Value) => void;
};

function Choices<Value extends string | number>(props: ChoicesProps<Value>) {
  const {subTitle, options, defaultSelect, onChange} = props;
  const looks = useTheme(dialogLooks);
  const [chosen, setChosen] = useState(defaultSelect);
  const {height} = useWindowDimensions();
  const choose = (value: Value) => {
    setChosen(value);
    onChange(value);
  };
  return (
    <ScrollView style={[looks.choices, {maxHeight: height / 2}]}>
      {!!subTitle && <Text style={looks.subTitle}>{subTitle}</Text>}
      {options.map(({label, value}) => (
        <Pressable
          key={value}
          accessibilityRole="radio"
          accessibilityState={{checked: value === chosen}}
          style={looks.choice}
          onPress={() => choose(value)}
        >
          <Text style={looks.mark}>{value === chosen ? '😘' : ''}</Text>
          <Text style={[looks.label, value === chosen && looks.chosen]}>{label}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

type SelectOptions<Value> = Omit<ChoicesProps<Value>, 'onChange'> & {
  title?: string;
  size?: 'md' | 'lg';
  /** Further buttons, which close the dialog without an answer. */
  extraButtons?: readonly DialogButton[];
};

/** Lets the user choose one of several options. -1 if he cancels, `undefined` if he confirms without a choice. */
export function DialogSelectWithPromise<Value extends string | number>({
  title = '请选择',
  size = 'md',
  extraButtons = [],
  ...choices
}: SelectOptions<Value>): Promise<Value | -1 | undefined> {
  return new Promise(resolve => {
    let chosen = choices.defaultSelect;
    openDialog({
      title,
      size,
      content: <Choices {...choices} onChange={value => void (chosen = value)} />,
      operationNodes: [
        {text: '取消', style: 'cancel', onPress: () => resolve(-1)},
        {text: '确定', style: 'confirm', onPress: () => resolve(chosen)},
        ...extraButtons,
      ],
    });
  });
}

type KeyAndValue = {key: string; value: string};
const NOTHING: KeyAndValue = {key: '', value: ''};

function KeyValueFields({onChange}: {onChange: (typed: KeyAndValue) => void}) {
  const looks = useTheme(dialogLooks);
  const [typed, setTyped] = useState(NOTHING);
  const draw = (name: keyof KeyAndValue) => (
    <TextInput
      value={typed[name]}
      placeholder={`your ${name}`}
      autoCapitalize="none"
      autoCorrect={false}
      style={looks.field}
      onChange={text => {
        const next = {...typed, [name]: text};
        setTyped(next);
        onChange(next);
      }}
    />
  );
  return (
    <View style={looks.fields}>
      {draw('key')}
      {draw('value')}
    </View>
  );
}

/** Asks for a name and its value. Both are empty if the user cancels. */
export function DialogAddKVObjectWithPromise({title = ''}: {title?: string}): Promise<KeyAndValue> {
  return new Promise(resolve => {
    let typed = NOTHING;
    openDialog({
      title,
      content: <KeyValueFields onChange={now => void (typed = now)} />,
      operationNodes: [
        {text: '取消', textStyle: {color: 'red'}, onPress: () => resolve(NOTHING)},
        {text: '添加', style: 'confirm', onPress: () => resolve(typed)},
      ],
    });
  });
}

const dialogLooks = (theme: Theme) =>
  StyleSheet.create({
    choices: {flexGrow: 0, marginVertical: 12},
    subTitle: {
      paddingHorizontal: 16,
      paddingBottom: 8,
      color: theme.color_text_placeholder,
      fontSize: 12,
      textAlign: 'center',
    },
    choice: {minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 16},
    mark: {width: 60, fontSize: 16, textAlign: 'center'},
    label: {flex: 1, color: theme.color_text_content, fontSize: 15},
    chosen: {color: theme.color_brand_primary},
    fields: {gap: 12, padding: 16},
    field: {
      height: 40,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderColor: theme.color_divider_line,
      borderRadius: theme.border_radius_sm,
    },
  });
