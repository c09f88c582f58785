import {safeTop} from '@platform/screen/safeArea';
import {StyleSheet} from 'react-native';
import {Portal, Text, type Theme, useTheme, View} from 'vantel';

export type PermissionTip = {title: string; description: string};

/** Shows the app's reason above everything while the system asks for a permission. */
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

/** Runs `ask` with a banner that shows the reason until there is an answer. */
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
      marginTop: safeTop(),
      marginHorizontal: 20,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.white,
    },
    title: {fontSize: 16, fontWeight: 'bold', color: theme.color_text_title},
    description: {fontSize: 15, marginTop: theme.padding_sm, color: theme.color_text_content},
  });
