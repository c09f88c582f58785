import {StyleSheet} from 'react-native';
import {Text, View} from 'vantel';

/** The apps in which ads are shown, each with the colour of its icon. */
const UGC_APP_IMAGE_MAP: Readonly<Record<string, string>> = {
  JintraAPP: '#34333B',
  BriscoAPP: '#F44F52',
  PasquilAPP: '#FF7A00',
  WendleAPP: '#2BAF3D',
  Gavrel: '#3693FF',
  Tollis: '#4C2FFB',
};

export const Placements = ({apps}: {apps: readonly string[]}) => (
  <View style={styles.row}>
    <Text style={styles.label}>投放平台：</Text>
    {apps.map(app => (
      <Text
        key={app}
        accessibilityLabel={app}
        style={[styles.icon, {backgroundColor: UGC_APP_IMAGE_MAP[app] ?? '#96959D'}]}
      >
        {app[0]}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8},
  label: {fontSize: 12, color: '#96959D'},
  icon: {
    width: 21,
    height: 21,
    lineHeight: 21,
    borderRadius: 5,
    color: '#FFFFFF',
    fontSize: 12,
    fontWeight: '600',
    textAlign: 'center',
  },
});
