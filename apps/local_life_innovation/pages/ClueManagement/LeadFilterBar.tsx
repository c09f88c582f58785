import {useRequest} from '@library/shared/data';
import {FilterBar, type FilterCollections} from '@library/shared/filters';
import {LoadState} from '@library/shared/ui';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {askOpinion} from '../../askOpinion';
import {choices, type LeadTag} from './api';
import {CategoryPanel} from './CategoryPanel';
import {FormPanel} from './FormPanel';
import {type ChosenCategory, countOf, isFiltered, LEFT_BY_MERCHANT, type LeadFilter} from './loadLeads';
import type {Sea} from './seas';

type Options = Awaited<ReturnType<typeof choices.sources>>;
const noOptions: Options = [];
const noTags: readonly LeadTag[] = [];
const leftByMerchant: LeadTag = {tagId: LEFT_BY_MERCHANT, tagName: '商家端留资'};

export type LeadFilterBarProps = {sea: Sea; value: LeadFilter; onChange: (value: LeadFilter) => void};

export function LeadFilterBar({sea, value, onChange}: LeadFilterBarProps) {
  const looks = useTheme(barLooks);
  const sources = useRequest({request: choices.sources, defaultData: noOptions, trigger: []});
  const statuses = useRequest({request: choices.statuses, defaultData: noOptions, trigger: []});
  const {data: tags, state: tagsState} = useRequest({
    request: choices.tags,
    defaultData: noTags,
    trigger: [],
  });
  const change = (part: Partial<LeadFilter>) => {
    const next = {...value, ...part};
    onChange(next);
    if (isFiltered(next)) askOpinion(sea.survey);
  };
  const {sort, category, form, tagIds} = value;
  const collections: FilterCollections = {
    sort: {title: '排序', options: sea.sorts},
    category: {
      type: 'own',
      title: '品类',
      count: category.length,
      hasBadge: true,
      render: close => (
        <CategoryPanel
          value={category}
          onConfirm={next => {
            const isHeld = ({code}: ChosenCategory) => category.some(one => one.code === code);
            if (next.length !== category.length || !next.every(isHeld)) change({category: next});
            close();
          }}
        />
      ),
    },
    form: {
      type: 'own',
      title: '筛选',
      count: countOf(form),
      hasBadge: true,
      render: close => (
        <FormPanel
          fields={[
            {key: 'source', label: '标签', ...sources},
            {key: 'status', label: '状态', ...statuses},
          ]}
          value={form}
          onConfirm={next => {
            change({form: next});
            close();
          }}
        />
      ),
    },
  };
  return (
    <View style={looks.bar}>
      <FilterBar
        hasCount
        collections={collections}
        value={{sort}}
        onChange={values => change({sort: String(values['sort'])})}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={looks.chips}>
        {tagsState.hasFailed && <LoadState isSmall {...tagsState} style={looks.failed} />}
        {[...tags, leftByMerchant].map(({tagId, tagName}) => {
          const isChosen = tagIds.includes(tagId);
          return (
            <Pressable
              key={tagId}
              accessibilityRole="button"
              aria-pressed={isChosen}
              style={[looks.chip, isChosen && looks.chosen]}
              onPress={() =>
                change({tagIds: isChosen ? tagIds.filter(id => id !== tagId) : [...tagIds, tagId]})
              }
            >
              <Text style={isChosen ? looks.chosenName : looks.name}>{tagName}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {backgroundColor: theme.color_bg_white},
    chips: {alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 12},
    failed: {paddingVertical: 0},
    chip: {paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: colors.grey_1},
    chosen: {backgroundColor: colors.primary_1},
    name: {fontSize: 12, color: colors.grey_10},
    chosenName: {fontSize: 12, color: theme.color_brand_primary},
  });
