import {Loading} from '@library/shared/ui';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

/** Stands in place of a page that is still loading. */
export const CrmLoadingView = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <Loading text="正在加载" style={[styles.page, style]} />
);

const styles = StyleSheet.create({page: {flex: 1}});
