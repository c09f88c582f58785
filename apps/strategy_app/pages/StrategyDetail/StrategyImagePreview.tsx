import {useGallery} from '@library/shared/upload';
import {Image, Pressable, StyleSheet} from 'react-native';
import {collectFuncOp} from '../../events';

type Props = {strategyId: number | string; imageUri: string};

/** The strategy's picture; a press shows it over the whole screen. */
export function StrategyImagePreview({strategyId, imageUri}: Props) {
  const enlarge = useGallery({isPlain: true});
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="查看大图"
      onPress={() => {
        collectFuncOp({source: '策略详情页', func_type: '查看策略大图', ext_info: {strategyId}});
        enlarge([imageUri], 0);
      }}
    >
      <Image source={{uri: imageUri}} style={styles.picture} />
    </Pressable>
  );
}

const styles = StyleSheet.create({picture: {width: '100%', height: 234}});
