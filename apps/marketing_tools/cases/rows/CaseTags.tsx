import {PlacementIcon} from '@library/shared/cases';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {placementsOf} from '../../constants/placements';
import {externalActionLabel, landingTypeLabel} from '../filters/options';
import {type AdCase, isNativeCase} from '../model';

const MOST_NATIVE_APPS = 4;

/** Tags for an ad's landing page and purpose, and the apps in which it was shown. */
export function CaseTags({one}: {one: AdCase}) {
  const looks = useTheme(tagLooks);
  const shown = isNativeCase(one) ? {...one, platform: one.platform?.slice(0, MOST_NATIVE_APPS)} : one;
  return (
    <View style={looks.row}>
      <Text style={looks.tag}>{landingTypeLabel(one.adLandingType)}</Text>
      <Text style={looks.tag}>{externalActionLabel(one.externalAction)}</Text>
      <View style={looks.apps}>
        {placementsOf(shown).map(app => (
          <PlacementIcon key={app} app={app} size={27} />
        ))}
      </View>
    </View>
  );
}

const tagLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8},
    tag: {
      paddingHorizontal: 6,
      paddingVertical: 2,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: 4,
      borderColor: theme.color_text_placeholder,
      fontSize: 11,
      color: theme.color_text_content,
    },
    apps: {flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: 6, marginLeft: 'auto'},
  });
