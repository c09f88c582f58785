import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {DEFAULT_TEXT} from '../../../../projects/constants';
import {cellText} from './cells';

type EntityCellProps = {
  name: string | undefined;
  /** Missing for groups. */
  id?: number | string | undefined;
  onOpen?: (() => void) | undefined;
  onShare?: (() => void) | undefined;
};

/** The name of a row's customer, company or group, with the row's actions. */
export function EntityCell({name, id, onOpen, onShare}: EntityCellProps) {
  const looks = useTheme(entityLooks);
  return (
    <View style={looks.cell}>
      <Pressable
        accessibilityRole={onOpen && 'button'}
        disabled={!onOpen}
        style={looks.entity}
        onPress={onOpen}
      >
        <View style={looks.texts}>
          <Text style={onOpen ? looks.link : cellText} numberOfLines={id === undefined ? 2 : 1}>
            {name || DEFAULT_TEXT}
          </Text>
          {id !== undefined && (
            <Text style={looks.id} numberOfLines={1}>
              {id}
            </Text>
          )}
        </View>
        {onOpen && <Icon name="right" size={12} color={looks.link.color} />}
      </Pressable>
      {onShare && (
        <Text accessibilityRole="button" style={looks.link} onPress={onShare}>
          分享
        </Text>
      )}
    </View>
  );
}

const entityLooks = (theme: Theme) =>
  StyleSheet.create({
    cell: {flexDirection: 'row', alignItems: 'center', gap: 8},
    entity: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2},
    texts: {flexShrink: 1},
    link: {...cellText, color: theme.color_brand_primary},
    id: {...cellText, color: theme.color_text_placeholder},
  });
