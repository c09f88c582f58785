/*
 * Shows the apps in which an ad runs as a labelled row of small letter icons. A single table gives
 * the colours and also decides which apps count as known, so an app is added there alone. An
 * unknown app still gets an icon, in grey.
 */
import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

/** The apps in which ads are shown, each with the colour of its icon. */
const iconColors: Readonly<Record<string, string>> = {
  JintraAPP: colors.grey_11,
  BriscoAPP: colors.danger_6,
  PasquilAPP: colors.warning_6,
  WendleAPP: colors.success_6,
  Gavrel: colors.info_6,
  Tollis: colors.primary_6,
};

/**
 * Looks at the table's own keys, so an inherited name such as `toString` isn't taken for an app.
 */
export const hasPlacementIcon = (app: string) => Object.hasOwn(iconColors, app);

/** The app's first letter on its colour. */
export const PlacementIcon = ({app, size = 21}: {app: string; size?: number}) => (
  <Text
    accessibilityRole="image"
    accessibilityLabel={app}
    style={[
      styles.icon,
      {width: size, height: size, lineHeight: size, borderRadius: size / 4, fontSize: size * 0.57},
      {backgroundColor: iconColors[app] ?? colors.grey_9},
    ]}
  >
    {app[0]}
  </Text>
);

/**
 * The names serve as React keys, so `apps` must not hold the same one twice.
 */
export const Placements = ({apps, size}: {apps: readonly string[]; size?: number}) => (
  <View style={styles.row}>
    <Text style={styles.label}>投放平台：</Text>
    {apps.map(app => (
      <PlacementIcon key={app} app={app} size={size} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  label: {fontSize: 12, color: colors.grey_9},
  icon: {color: colors.white, fontWeight: '600', textAlign: 'center'},
});
