import {Skeleton} from '@library/shared/ui';
import {StyleSheet} from 'react-native';

export const NoteLoader = () => <Skeleton height={100} blocks={[{height: 100}]} style={styles.apart} />;

const styles = StyleSheet.create({apart: {marginTop: 12}});
