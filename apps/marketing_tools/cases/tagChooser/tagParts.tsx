import {Fragment} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {CaseTag} from '../model';

/** Makes a category of the typed text. */
export function CreateEntry({name, onPress}: {name: string; onPress: () => void}) {
  const looks = useTheme(partLooks);
  return (
    <Pressable accessibilityRole="button" style={[looks.chip, looks.create]} onPress={onPress}>
      <Icon name="add-frame" size={14} />
      <Text style={looks.text}>新建</Text>
      <Text style={[looks.text, looks.strong]}>{name}</Text>
    </Pressable>
  );
}

type ChosenTagsProps = {tags: readonly CaseTag[]; onDrop: (id: number) => void};

export function ChosenTags({tags, onDrop}: ChosenTagsProps) {
  const looks = useTheme(partLooks);
  if (tags.length === 0) return null;
  return (
    <View style={looks.chips}>
      {tags.map(({tagVo: {id, name}}) => (
        <View key={id} style={[looks.chip, looks.chosen]}>
          <Text style={[looks.text, looks.strong, looks.chosenText]}>{name}</Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`移除${name}`}
            hitSlop={10}
            onPress={() => onDrop(id)}
          >
            <Icon name="close" size={12} />
          </Pressable>
        </View>
      ))}
    </View>
  );
}

type OfferedTagsProps = {
  tags: readonly CaseTag[];
  chosen: readonly number[];
  /** The search text: without one the categories stand as chips, otherwise the results stand as rows. */
  name: string;
  onPress: (id: number) => void;
};

export function OfferedTags({tags, chosen, name, onPress}: OfferedTagsProps) {
  const looks = useTheme(partLooks);
  if (tags.length === 0) return null;
  const isSearch = name !== '';
  return (
    <View style={looks.offered}>
      {!isSearch && <Text style={looks.title}>全部分类</Text>}
      <View style={!isSearch && looks.chips}>
        {tags
          .filter(({tagVo}) => tagVo.name.includes(name))
          .map(({tagVo}, at) => (
            <Fragment key={tagVo.id}>
              {isSearch && at > 0 && <View style={looks.line} />}
              <Pressable
                accessibilityRole="checkbox"
                accessibilityLabel={tagVo.name}
                aria-checked={chosen.includes(tagVo.id)}
                style={isSearch ? looks.row : looks.chip}
                onPress={() => onPress(tagVo.id)}
              >
                <Text style={looks.text}>{tagVo.name}</Text>
                {chosen.includes(tagVo.id) && <Icon name="check" size={14} color={looks.tick.color} />}
              </Pressable>
            </Fragment>
          ))}
      </View>
    </View>
  );
}

const partLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 12},
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: 6,
      backgroundColor: theme.color_ground,
    },
    chosen: {gap: 12},
    chosenText: {color: theme.color_text_content},
    create: {alignSelf: 'flex-start'},
    offered: {gap: 16},
    title: {fontSize: 15, fontWeight: '500', color: theme.color_text_title},
    text: {fontSize: 13, color: theme.color_text_title},
    strong: {flexShrink: 1, fontWeight: '500'},
    row: {flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 14},
    line: {height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
  }),
  tick: {color: theme.color_brand_primary},
});
