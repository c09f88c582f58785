import {userInstance} from '@library/common/session';
import {Collapse} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {EDiagnoseTypeEnum} from '../../api/diagnosis';
import {formatPercentForFixed2WithSign, NOTHING_BEFORE, RatioText, SignedNumberText} from '../../kit';
import type {DiagnosisRow} from './conclusion';
import {DiagnoseActionButton} from './DiagnoseActionButton';
import {collectGroupToggle} from './events';

/** In percent: a larger rise means that there was almost nothing before. */
const HIGHEST = 999;

const rankColors = [colors.danger_6, colors.warning_6];

/** The rank of a group, counted from 0. */
export const GroupRankBadge = ({num, style}: {num: number; style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.rank, style]}>
    <View style={styles.rankBar} />
    <Text style={[styles.rankText, {color: rankColors[num] ?? colors.warning_3}]}>{num + 1}</Text>
  </View>
);

type ItemProps = {row: DiagnosisRow; showTip: boolean; onPress: (row: DiagnosisRow) => void};

function Item({row, showTip, onPress}: ItemProps) {
  const looks = useTheme(groupLooks);
  const isAccount = row.type === EDiagnoseTypeEnum.account;
  return (
    <View style={[looks.item, !isAccount && looks.plan]}>
      <Text style={[looks.tag, isAccount ? looks.accountTag : looks.planTag]}>{isAccount ? '账' : '广'}</Text>
      <Text numberOfLines={1} style={looks.itemName}>
        {row.name}
      </Text>
      <SignedNumberText type="money" value={row.diff} showSigns textStyle={looks.figure} />
      <RatioText value={row.ratio} style={looks.figure} />
      <DiagnoseActionButton
        label={`诊断${row.name}`}
        showText={isAccount}
        showTip={showTip}
        style={looks.action}
        onPress={() => onPress(row)}
      />
    </View>
  );
}

export type DiagnosisGroupCardProps = {
  data: DiagnosisRow;
  /** The group's rank, counted from 0. */
  index: number;
  /** Called to open the diagnosis of an account or a plan. */
  onItemPress: (row: DiagnosisRow) => void;
};

/** A business group whose consumption has fallen, with the accounts and plans that caused it. */
export function DiagnosisGroupCard({data, index, onItemPress}: DiagnosisGroupCardProps) {
  const looks = useTheme(groupLooks);
  const [isOpen, setOpen] = useState(!userInstance.isNewHomePageBeta);
  const toggle = () => {
    collectGroupToggle(!isOpen);
    setOpen(!isOpen);
  };
  return (
    <View style={looks.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{expanded: isOpen}}
        style={({pressed}) => [looks.head, pressed && styles.pressed]}
        onPress={toggle}
      >
        <GroupRankBadge num={index} />
        <Text numberOfLines={1} style={looks.name}>
          {data.name}
        </Text>
        <SignedNumberText type="money" value={data.diff} showSigns textStyle={looks.groupFigure} />
        {Math.abs(data.ratio) > HIGHEST ? (
          <Text style={looks.groupFigure}>{`(${NOTHING_BEFORE})`}</Text>
        ) : (
          <SignedNumberText
            type="percent"
            value={data.ratio}
            showSigns
            formatter={value => `(${formatPercentForFixed2WithSign(value)})`}
            textStyle={looks.groupFigure}
          />
        )}
        <Icon name={isOpen ? 'up' : 'down'} size={14} color={colors.grey_10} style={looks.arrow} />
      </Pressable>
      <Collapse isOpen={isOpen} duration={200}>
        <View style={looks.items}>
          {data.children.flatMap((account, at) =>
            [account, ...account.children].map(row => (
              <Item
                key={row.key}
                row={row}
                showTip={index === 0 && at === 0 && row === account}
                onPress={onItemPress}
              />
            )),
          )}
        </View>
      </Collapse>
    </View>
  );
}

const styles = StyleSheet.create({
  rank: {minWidth: 14, alignItems: 'center'},
  rankBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 2,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.danger_1,
  },
  rankText: {fontSize: 14, lineHeight: 20, fontWeight: '700'},
  pressed: {opacity: 0.8},
});

const groupLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      borderWidth: 1,
      borderColor: theme.grey_3,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.white,
    },
    head: {flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, paddingHorizontal: 10},
    name: {
      flex: 1,
      marginLeft: 4,
      ...fonts.h6,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    groupFigure: {...fonts.h6, fontWeight: theme.font_weight_medium},
    arrow: {marginLeft: 2},
    items: {gap: 10, paddingHorizontal: 10, paddingBottom: 12, paddingTop: 2},
    item: {flexDirection: 'row', alignItems: 'center', gap: 6},
    plan: {paddingLeft: 12},
    itemName: {flex: 1, ...fonts.h7, color: theme.grey_11},
    figure: fonts.h7,
    action: {minWidth: 38, alignItems: 'flex-start'},
    tag: {width: 16, height: 16, borderRadius: 2, textAlign: 'center', fontSize: 10, lineHeight: 16},
    accountTag: {color: theme.color_brand_primary, backgroundColor: colors.primary_1},
    planTag: {color: colors.warning_6, backgroundColor: colors.warning_1},
  });
