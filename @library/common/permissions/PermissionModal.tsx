import {safeArea} from '@platform/safeArea';
import {StyleSheet} from 'react-native';
import {Portal, Text, type Theme, useTheme, View} from 'vantel';

export type PermissionTip = {title: string; description: string};

/** Says why the app asks, above everything, while the system's question is open. */
export function PermissionModal({title, description}: PermissionTip) {
  const looks = useTheme(modalLooks);
  return (
    <View style={looks.mask}>
      <View style={looks.card}>
        <Text style={looks.title}>{title}</Text>
        <Text style={looks.description}>{description}</Text>
      </View>
    </View>
  );
}

/** Asks, under a banner that tells the reason and goes with the answer. */
export async function withPermissionBanner<Answer>(
  tip: PermissionTip | undefined,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  if (!tip) return ask();
  const {key, portalName} = Portal.add(<PermissionModal {...tip} />, {zIndex: 9999});
  try {
    return await ask();
  } finally {
    Portal.remove(key, portalName);
  }
}

const modalLooks = (theme: Theme) =>
  StyleSheet.create({
    mask: {...StyleSheet.absoluteFillObject, backgroundColor: '#00000066'},
    card: {
      marginTop: safeArea.top,
      marginHorizontal: 20,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.white,
    },
    title: {fontSize: 16, fontWeight: 'bold', color: theme.color_text_title},
    description: {fontSize: 15, marginTop: theme.padding_sm, color: theme.color_text_content},
  });
