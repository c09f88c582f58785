import {StatusTag} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';

const tags: Readonly<Record<number, {text: string; color: string; backgroundColor: string}>> = {
  1: {text: '置顶', color: colors.white, backgroundColor: colors.primary_6},
  2: {text: '精选', color: colors.white, backgroundColor: colors.warning_6},
  3: {text: '热门', color: colors.white, backgroundColor: colors.danger_6},
  4: {text: '最新', color: colors.white, backgroundColor: colors.success_6},
};

/** The first of the marks that the library's editors have given a strategy. */
export function StrategyOperateTag({type = 0}: {type?: number}) {
  const {text, ...look} = tags[type] ?? {};
  return (
    <StatusTag
      text={text}
      table={text ? {[text]: look as (typeof tags)[number]} : {}}
      style={styles.tag}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({tag: {alignSelf: 'center'}, text: {fontSize: 10, lineHeight: 16}});
