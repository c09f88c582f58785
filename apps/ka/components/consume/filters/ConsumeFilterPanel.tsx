import {FilterBar} from '@library/shared/filters';
import {useEffect, useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {type DropDownHandle, fonts, Text, type Theme, useTheme, View} from 'vantel';
import {type ConsumeFilterValue, initialValue} from '../model';
import {collectFilter, collectQuickSelectFilter} from './events';
import {FilterForm} from './FilterForm';
import {countOf, type QuickButton, quickFilters} from './quickFilters';

type ConsumeFilterPanelProps = {
  onChange: (value: ConsumeFilterValue) => void;
  /** Whether its tab is in front. */
  isActive: boolean;
};

/** The filters above a list of companies: some by one press, all of them in a form. */
export function ConsumeFilterPanel({onChange, isActive}: ConsumeFilterPanelProps) {
  const looks = useTheme(panelLooks);
  const bar = useRef<DropDownHandle>(null);
  const [value, setValue] = useState(initialValue);
  const [quick, setQuick] = useState<readonly QuickButton[]>([]);
  useEffect(() => {
    if (!isActive) bar.current?.closeDropDown();
  }, [isActive]);

  const apply = (next: ConsumeFilterValue) => {
    setValue(next);
    onChange(next);
  };
  const toggle = ({value: button, press, release}: (typeof quickFilters)[number]) => {
    const isPressed = quick.includes(button);
    const selection = isPressed ? quick.filter(one => one !== button) : [...quick, button];
    apply((isPressed ? release : press)(value));
    setQuick(selection);
    collectQuickSelectFilter(selection);
  };
  const applyForm = (next: ConsumeFilterValue) => {
    apply(next);
    // The form may have taken back what a quick button had set: that button is no longer pressed.
    setQuick(quickFilters.filter(one => quick.includes(one.value) && one.holds(next)).map(one => one.value));
    collectFilter(next);
  };
  return (
    <View style={looks.row}>
      <View style={looks.buttons}>
        {quickFilters.map(filter => {
          const isPressed = quick.includes(filter.value);
          return (
            <Pressable
              key={filter.value}
              accessibilityRole="button"
              aria-pressed={isPressed}
              hitSlop={6}
              style={[looks.button, isPressed && looks.pressed]}
              onPress={() => toggle(filter)}
            >
              <Text style={[looks.text, isPressed && looks.pressedText]}>{filter.label}</Text>
            </Pressable>
          );
        })}
      </View>
      <FilterBar
        ref={bar}
        style={looks.form}
        countStyle={[looks.pressed, looks.pressedText]}
        idleArrowColor={looks.text.color}
        collections={{
          filter: {
            type: 'own',
            title: '筛选',
            count: countOf(value),
            hasBadge: true,
            render: close => (
              <FilterForm
                value={value}
                onApply={next => {
                  applyForm(next);
                  close();
                }}
              />
            ),
          },
        }}
      />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', height: 44, backgroundColor: theme.color_bg_white},
    buttons: {flex: 1, flexDirection: 'row', gap: 8, paddingLeft: 12},
    button: {
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.color_bg_base,
    },
    pressed: {backgroundColor: theme.primary_1},
    text: {color: theme.color_text_title, ...fonts.h7},
    pressedText: {color: theme.color_brand_primary},
    form: {width: 80, borderBottomWidth: 0},
  });
