import {collectMyPageMarketingServicePress} from '@library/common/analytics';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {LineIcon} from '../LineIcon';
import {openEntry} from './openEntry';
import type {Entry} from './panels';

type ServiceCard = {title: string; subtitle: string; color: string; background: string};

const cards: Readonly<Record<string, ServiceCard>> = {
  MarketingBook: {
    title: '营销宝典',
    subtitle: '丰富的学习资源',
    color: colors.primary_6,
    background: colors.primary_1,
  },
  CaseHubList: {
    title: '案例大全',
    subtitle: '真实的广告创意',
    color: colors.warning_6,
    background: colors.warning_1,
  },
  GastrelProposal: {
    title: 'Gastrel提案',
    subtitle: '一键生成提案',
    color: colors.info_7,
    background: colors.info_1,
  },
  StrategyBox: {
    title: '策略盒子',
    subtitle: '优质的客户策略',
    color: colors.success_6,
    background: colors.success_1,
  },
};

export function MarketingService({config}: {config: readonly Entry[]}) {
  const looks = useTheme(serviceLooks);
  return (
    <View style={looks.panel}>
      <Text style={looks.title}>营销服务</Text>
      <View style={looks.grid}>
        {config.map((entry, at) => {
          const card = cards[entry.componentName ?? ''];
          if (!card) return null;
          const isAlone = at === config.length - 1 && config.length % 2 === 1;
          return (
            <Pressable
              key={entry.key}
              accessibilityRole="button"
              style={[looks.card, isAlone && looks.wide, {backgroundColor: card.background}]}
              onPress={() => {
                collectMyPageMarketingServicePress(entry.name);
                openEntry(entry);
              }}
            >
              <View style={looks.texts}>
                <Text style={looks.name}>{card.title}</Text>
                <Text style={looks.subtitle}>{card.subtitle}</Text>
              </View>
              <LineIcon path={entry.icon} size={32} color={card.color} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const serviceLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      margin: theme.margin_xs,
      marginBottom: 0,
      gap: theme.padding_md,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      rowGap: theme.padding_md,
    },
    card: {
      width: '48%',
      flexDirection: 'row',
      alignItems: 'center',
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
    },
    wide: {width: '100%'},
    texts: {flex: 1, gap: theme.padding_xxs},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      fontWeight: theme.font_weight_medium,
    },
    subtitle: {color: theme.color_text_placeholder, fontSize: theme.font_size_h8},
  });
