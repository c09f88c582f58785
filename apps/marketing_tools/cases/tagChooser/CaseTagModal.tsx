import {useOneAtATime, useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {BottomSheet, LoadState} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Text, TextInput, type Theme, useTheme, View} from 'vantel';
import type {ToolkitState} from '../../store';
import {createTag, getTagList} from '../../store/tags';
import type {CaseTag} from '../model';
import {ChosenTags, CreateEntry, OfferedTags} from './tagParts';

export type CaseTagModalProps = {
  visible: boolean;
  title?: string;
  /** The ids of categories that are ticked at first. Later changes of it don't change the user's choice. */
  ticked: readonly number[];
  onCancel: () => void;
  /** Further presses do nothing until this has ended. */
  onConfirm: (chosen: readonly number[]) => Promise<void>;
};

/** The user's categories without the first one, which contains all favourites. */
const useOwnTags = (): readonly CaseTag[] =>
  useSelector((state: ToolkitState) => state.cantleCaseManage.tagList).slice(1);

/** Chooses the categories for favourites. The user can add new ones. */
export function CaseTagModal({
  visible,
  title = '收藏成功，选择分类',
  ticked,
  onCancel,
  onConfirm,
}: CaseTagModalProps) {
  const looks = useTheme(modalLooks);
  const tags = useOwnTags();
  const {state} = useRequest({request: getTagList, defaultData: [], trigger: []});
  const [typed, setTyped] = useState('');
  const [chosen, setChosen] = useState(ticked);
  const name = typed.trim();

  const known = tags.find(({tagVo}) => tagVo.name === name)?.tagVo.id;
  /** Whether the text has served to find a category that was then pressed. */
  const wasSearch = useRef(false);
  const type = (text: string) => {
    wasSearch.current = false;
    setTyped(text);
  };

  const choose = (id: number) => setChosen(before => [...before.filter(one => one !== id), id]);
  const drop = (id: number) => setChosen(before => before.filter(one => one !== id));
  const toggle = (id: number) => {
    wasSearch.current = true;
    if (chosen.includes(id)) drop(id);
    else choose(id);
  };

  const making = useRef(new Map<string, Promise<number | undefined>>());
  async function make() {
    try {
      const id = known ?? (await createTag(name));
      if (id !== undefined) choose(id);
      setTyped(now => (now.trim() === name ? '' : now));
      return id;
    } catch (failure) {
      tellFailure(failure);
      return undefined;
    }
  }
  /** Several presses make one category, and each of them waits for it. */
  const create = () => {
    const id = making.current.get(name) ?? make();
    making.current.set(name, id);
    void id.finally(() => making.current.delete(name));
    return id;
  };

  const [confirm] = useOneAtATime(async () => {
    // A text that names no category, but finds some, is a search. One that finds none becomes the name of a new one.
    const isSearch =
      known === undefined ? tags.some(({tagVo}) => tagVo.name.includes(name)) : wasSearch.current;
    if (name === '' || isSearch) return onConfirm(chosen);
    const made = await create();
    return made === undefined ? undefined : onConfirm([...chosen.filter(id => id !== made), made]);
  });

  const isEmpty = tags.length === 0 && name === '';
  return (
    <BottomSheet
      visible={visible}
      title={title}
      height={window => window * 0.8}
      radius={20}
      header={{cancelStyle: looks.cancel, confirmStyle: looks.confirm}}
      onClose={onCancel}
      onConfirm={() => void confirm()}
    >
      <View style={looks.field}>
        <TextInput value={typed} placeholder="输入分类名称" maxLength={20} onChangeText={type} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
        {name !== '' && <CreateEntry name={name} onPress={() => void create()} />}
        <LoadState {...(isEmpty && state)}>
          {isEmpty && <Text style={looks.none}>暂无分类</Text>}
          <ChosenTags tags={tags.filter(({tagVo}) => chosen.includes(tagVo.id))} onDrop={toggle} />
          <OfferedTags tags={tags} chosen={chosen} name={name} onPress={toggle} />
        </LoadState>
      </ScrollView>
    </BottomSheet>
  );
}

const modalLooks = (theme: Theme) =>
  StyleSheet.create({
    cancel: {fontSize: theme.font_size_base, color: theme.color_text_title},
    confirm: {fontWeight: theme.font_weight_medium},
    field: {
      marginTop: 20,
      marginHorizontal: 16,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: 6,
      backgroundColor: '#FAFAFA',
    },
    // 212 below the search field.
    none: {marginTop: 198, fontSize: 15, textAlign: 'center', color: theme.color_text_placeholder},
    content: {gap: 16, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 50},
  });
