import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import type {CompanyProject} from '../../projects/record';
import {TagList} from '../../projects/TagList';
import type {TagItem, TagStatus} from '../../projects/tags';

type Badge = {readonly label: string; readonly icon: IconName};

/** The badges by the special project's type. */
const badges: Readonly<Record<number, Badge>> = {
  1: {label: '激励', icon: 'money'},
  2: {label: '产品', icon: 'opportunity'},
  3: {label: '任务', icon: 'plan'},
  4: {label: '学习', icon: 'tip'},
};

const fields = new Map<string, TagStatus>([
  ['品牌', 'primary'],
  ['Merrin', 'danger'],
  ['AD', 'warning'],
  ['搜索', 'success'],
]);

const tagOf = (label: string): TagItem => {
  const status = fields.get(label);
  return status ? {label, status} : {label, status: 'default', color: colors.grey_9};
};

type SpecialProjectHeadProps = {
  /** Any of its projects, as each has the special project's data. */
  project: CompanyProject;
  onIntroduce: () => void;
};

/** The name and the type of a special project. */
export function SpecialProjectHead({project, onIntroduce}: SpecialProjectHeadProps) {
  const looks = useTheme(headLooks);
  const {specialName, specialProjectType, specialProjectTag} = project;
  const badge = badges[specialProjectType ?? 0];
  return (
    <View style={looks.head}>
      <View style={looks.line}>
        {badge && (
          <View style={looks.badge}>
            <Icon name={badge.icon} size={12} color={looks.badgeText.color} />
            <Text style={looks.badgeText}>{badge.label}</Text>
          </View>
        )}
        <Text style={looks.name} numberOfLines={1}>
          {specialName}
        </Text>
        <Pressable accessibilityRole="button" hitSlop={8} style={looks.line} onPress={onIntroduce}>
          <Icon name="message" size={14} color={looks.intro.color} />
          <Text style={looks.intro}>简介</Text>
        </Pressable>
      </View>
      <TagList tags={(specialProjectTag ?? []).map(tagOf)} />
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {gap: 8, paddingVertical: 12},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      paddingHorizontal: 6,
      borderRadius: 4,
      backgroundColor: theme.color_brand_primary,
    },
    badgeText: {color: theme.color_bg_white, fontSize: 11, lineHeight: 18},
    name: {flex: 1, color: theme.color_text_base, fontSize: 15, lineHeight: 22, fontWeight: '500'},
    intro: {color: theme.color_text_content, ...fonts.h7},
  });
