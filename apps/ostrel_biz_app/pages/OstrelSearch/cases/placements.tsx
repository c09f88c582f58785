import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

/** The apps in which ads are shown, each with the colour of its icon. */
const UGC_APP_IMAGE_MAP: Readonly<Record<string, string>> = {
  JintraAPP: colors.grey_11,
  BriscoAPP: colors.danger_6,
  PasquilAPP: colors.warning_6,
  WendleAPP: colors.success_6,
  Gavrel: colors.info_6,
  Tollis: colors.primary_6,
};

export const Placements = ({apps}: {apps: readonly string[]}) => (
  <View style={styles.row}>
    <Text style={styles.label}>投放平台：</Text>
    {apps.map(app => (
      <Text
        key={app}
        accessibilityLabel={app}
        style={[styles.icon, {backgroundColor: UGC_APP_IMAGE_MAP[app] ?? colors.grey_9}]}
      >
        {app[0]}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8},
  label: {fontSize: 12, color: colors.grey_9},
  icon: {
    width: 21,
    height: 21,
    lineHeight: 21,
    borderRadius: 5,
    color: colors.white,
    fontSize: 12,
    fontWeight: '600',
    textAlign: 'center',
  },
});
