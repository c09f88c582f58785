import {BottomSheet} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {channelEvents, type Place} from '../../events';

export type IndustrySheetProps = {
  /** The chosen industry, on the button that opens the sheet. */
  label: string;
  /** The number of chosen industries, where there can be several. */
  count?: number | undefined;
  title: string;
  height: number;
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
  onConfirm: () => void;
  place: Place;
  children: ReactNode;
};

/** The button of a filter by industries, and the sheet that it opens. */
export function IndustrySheet({
  label,
  count,
  title,
  height,
  isOpen,
  onOpen,
  onClose,
  onConfirm,
  place,
  children,
}: IndustrySheetProps) {
  const looks = useTheme(sheetLooks);
  const open = () => {
    onOpen();
    channelEvents.reportIndustryClick(place);
  };
  return (
    <>
      <Pressable accessibilityRole="button" hitSlop={8} style={looks.button} onPress={open}>
        <Text style={looks.label}>{label}</Text>
        {count !== undefined && (
          <View style={looks.badge}>
            <Text style={looks.count}>{count}</Text>
          </View>
        )}
        <Icon name="down-filled" size={14} color={looks.label.color} />
      </Pressable>
      <BottomSheet
        visible={isOpen}
        height={height}
        radius={12}
        header={{cancelStyle: looks.cancel}}
        title={title}
        confirmText="确定"
        onClose={onClose}
        onConfirm={onConfirm}
      >
        {children}
      </BottomSheet>
    </>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4},
    label: {
      ...fonts.h6,
      fontWeight: theme.font_weight_medium,
      color: theme.color_brand_primary,
    },
    badge: {
      minWidth: 16,
      height: 16,
      paddingHorizontal: 4,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_primary,
    },
    count: {fontSize: 11, lineHeight: 16, color: theme.white},
    cancel: {color: theme.grey_11},
  });
