import {FoldButton} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {finishedOf, type ProgressGroup, type ProgressStep} from './progress';

type HeaderProps = {title: string; finishCount: number; total: number; children?: ReactNode};

/** The title, with the number of finished steps. */
export function ProgressHeader({title, finishCount, total, children}: HeaderProps) {
  const looks = useTheme(treeLooks);
  return (
    <View style={styles.row}>
      <Text style={[styles.title, styles.wide]}>
        {title}（<Text style={looks.brand}>{finishCount}</Text>/{total}）
      </Text>
      {children}
    </View>
  );
}

type StepHeadProps = {title: string; isFinished: boolean; children?: ReactNode};

function StepHead({title, isFinished, children}: StepHeadProps) {
  const looks = useTheme(treeLooks);
  return (
    <View role="group" style={styles.row} aria-label={`${title}${isFinished ? '已完成' : '未完成'}`}>
      <Icon
        name={isFinished ? 'check-filled' : 'loading-finished'}
        size={18}
        color={isFinished ? looks.brand.color : colors.grey_5}
      />
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

function Group({title, steps, canFold}: ProgressGroup & {canFold: boolean}) {
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={styles.group}>
      <ProgressHeader title={title} finishCount={finishedOf(steps)} total={steps.length}>
        {canFold && (
          <FoldButton
            isOpen={isOpen}
            text={isOpen ? '收起' : '展开'}
            color={colors.grey_9}
            onPress={() => setOpen(!isOpen)}
          />
        )}
      </ProgressHeader>
      {isOpen &&
        steps.map(({key, ...step}, at) => (
          <View key={key}>
            {at > 0 && <View style={[styles.line, styles.short]} />}
            <StepHead {...step} />
          </View>
        ))}
    </View>
  );
}

type Props = {
  steps: readonly ProgressStep[];
  canFold?: boolean;
  navigateHandoverConditions: () => void;
};

export const ProgressTree = ({steps, canFold = false, navigateHandoverConditions}: Props) =>
  steps.map(({key, title, isFinished, error, groups = []}, at) => (
    <View key={key}>
      <StepHead title={title} isFinished={isFinished}>
        {key === 'handover' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="交接条件说明"
            hitSlop={12}
            onPress={navigateHandoverConditions}
          >
            <Icon name="question-outline" size={16} color={colors.grey_8} />
          </Pressable>
        )}
      </StepHead>
      {at < steps.length - 1 && (
        <View style={styles.line}>
          {!!error && <Text style={styles.error}>{error}</Text>}
          {groups.map(group => (
            <Group {...group} key={group.key} canFold={canFold} />
          ))}
        </View>
      )}
    </View>
  ));

const treeLooks = (theme: Theme) => ({brand: {color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  wide: {flex: 1},
  title: {...fonts.h5, fontWeight: '500', color: colors.grey_11},
  line: {
    gap: 8,
    minHeight: 24,
    marginVertical: 2,
    marginLeft: 8.5,
    paddingLeft: 15,
    paddingVertical: 4,
    borderLeftWidth: 1,
    borderColor: colors.grey_4,
  },
  short: {minHeight: 12},
  error: {...fonts.h7, color: '#F45858'},
  group: {gap: 4, padding: 12, borderRadius: 8, backgroundColor: colors.grey_1},
});
