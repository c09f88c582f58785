/*
 * Draws up to two switches for comparing costs and hands each change to the caller. It keeps no
 * state: a switch moves only when new levels come back through the props. Every change is also
 * reported as a click at the given place.
 */
import {StyleSheet} from 'react-native';
import {fonts, Switch, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import type {Levels} from '../../api';
import {channelEvents, type Place} from '../../events';
import type {DeptPath} from '../home/departments';
import {canCompare} from './useBenchmark';

/**
 * Each name is a key of Levels, so it serves to read the state, to write it and as the React key.
 */
const switches = [
  {name: 'highLevel', label: '向上对标', event: 'highLevelComparsion'},
  {name: 'sameLevel', label: '同级对标', event: 'sameLevelComparsion'},
] as const;

export type BenchmarkSwitchesProps = {
  departmentList: DeptPath;
  /**
   * A level that is undefined gets no switch, whereas false shows one that is off.
   */
  levels: Levels;
  /**
   * Gets only the level that was changed, so the receiver has to keep the other one.
   */
  onLevels: (changes: Partial<Levels>) => void;
  place: Place;
};

/** Chooses the departments with which the costs are compared: the one above, and those beside. */
export function BenchmarkSwitches({departmentList, levels, onLevels, place}: BenchmarkSwitchesProps) {
  // Stays above the early return, since React needs the same hooks at every render.
  const looks = useTheme(switchLooks);
  if (!canCompare(departmentList)) return null;
  // An empty path stands for the user himself.
  const isAlone = departmentList.length === 0;
  const change = ({name, event}: (typeof switches)[number], isOn: boolean) => {
    onLevels({[name]: isOn});
    channelEvents.reportClick(place, event, isOn ? '是' : '否');
  };
  return (
    <View style={looks.row}>
      {switches.map(one => {
        const isOn = levels[one.name];
        if (isOn === undefined || (one.name === 'sameLevel' && isAlone)) return null;
        return (
          <View key={one.name} style={looks.choice}>
            <Text style={looks.label} onPress={() => change(one, !isOn)}>
              {one.label}
            </Text>
            <Switch
              accessibilityLabel={one.label}
              size="md"
              value={isOn}
              onChange={value => change(one, value)}
            />
          </View>
        );
      })}
    </View>
  );
}

const switchLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', gap: 16, marginBottom: 8},
    choice: {flexDirection: 'row', alignItems: 'center', gap: 4},
    label: {...fonts.h7, color: theme.grey_10},
  });
